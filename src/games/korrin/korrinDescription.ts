import { g } from '../../core/context';
import type { TableDescription, TableSnapshot } from '../../table/TableScene';
import { KorrinBeanEvent as E, type KorrinSnapshot } from './KorrinBeanEvent';
import { KorrinTableUIConfig } from './korrinLayout';

/** What the table of this game tells the base of all tables. */
export const korrinTable = (): TableDescription => ({
  game: 'korrin',
  events: {
    requestLogin: E.EVT_CLI_REQUEST_LOGIN,
    requestLogout: E.EVT_CLI_REQUEST_LOGOUT,
    requestHomeFore: E.EVT_CLI_REQUEST_HOME_FORE,
    requestCancelTrust: E.EVT_CLI_REQUEST_CANCEL_TRUST,
    loginSuccess: E.EVT_SVR_LOGIN_SUCCESS,
    loginFail: E.EVT_SVR_LOGIN_FAIL,
    homeForeFail: E.EVT_SVR_HOME_FORE_FAIL,
    sitDown: E.EVT_BROADCAST_SIT_DOWN,
    sitDownFail: E.EVT_SVR_SIT_DOWN_FAIL,
    standUp: E.EVT_BROADCAST_STAND_UP,
    logout: E.EVT_BROADCAST_LOGOUT,
    trust: E.EVT_BROADCAST_TRUST,
    userMessage: E.EVT_BROADCAST_USER_TABLE_MSG,
    systemMessage: E.EVT_BROADCAST_SYS_TABLE_MSG,
  },
  layout: KorrinTableUIConfig(),
  entryChips: (snapshot: TableSnapshot) => (snapshot as KorrinSnapshot).minBuyIn,
  playNow: () => g.korrinTableInfo.playNow(true),
});
