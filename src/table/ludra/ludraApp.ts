import { g } from '../../core/context';
import { TableApp } from '../TableApp';
import { LudraBeanEvent } from './LudraBeanEvent';

export const ludraApp = (): TableApp =>
  new TableApp({
    game: 'ludra',
    events: {
      requestLogin: LudraBeanEvent.EVT_CLI_REQUEST_LOGIN,
      requestChangeTable: LudraBeanEvent.EVT_CLI_REQUEST_CHANGE_TABLE,
      loginSuccess: LudraBeanEvent.EVT_SVR_LOGIN_SUCCESS,
      loginFail: LudraBeanEvent.EVT_SVR_LOGIN_FAIL,
    },
    assets: 'ludra',
    tableType: () => g._ludraTableType,
  });
