import { TableApp } from '../../table/TableApp';
import { KorrinBeanEvent } from './KorrinBeanEvent';

export const korrinApp = (): TableApp =>
  new TableApp({
    game: 'korrin',
    events: {
      requestLogin: KorrinBeanEvent.EVT_CLI_REQUEST_LOGIN,
      requestChangeTable: KorrinBeanEvent.EVT_CLI_REQUEST_CHANGE_TABLE,
      loginSuccess: KorrinBeanEvent.EVT_SVR_LOGIN_SUCCESS,
      loginFail: KorrinBeanEvent.EVT_SVR_LOGIN_FAIL,
    },
  });
