import type { Packet } from '../../src/protocol';

/** What every game's table login asks for. */
export interface TableLogin {
  uid: number;
  loginKey: string;
  tid: number;
  /** 1: the server picks the table. */
  systemSelect?: number;
  tableType?: number;
  classId?: number;
  /** 0: he only looks on. Not every game asks. */
  autoSit?: number;
  /** 0: an empty seat isn't filled up from his purse. */
  autoBuyIn?: number;
}

interface Failure {
  errorCode: number;
  errorMsg: string;
}

export interface Left {
  tid: number;
  uid: number;
  seatId: number;
  /** All he owns. */
  userChips: number;
  reason: number;
}

type Hears<Record> = Packet<Record, never>;
type Says<Record> = Packet<unknown, Record>;

/** The packets that all tables have in common; each game brings its own field tables for them. */
export interface TableProtocol {
  EVT_CLI_LOGIN: Hears<TableLogin>;
  /** Not every game lets players choose a chair, or look on. */
  EVT_CLI_SIT_DOWN?: Hears<{ seatId: number }>;
  EVT_CLI_STAND_UP?: Hears<object>;
  EVT_CLI_LOGOUT: Hears<object>;
  EVT_CLI_CHANGE_TABLE?: Hears<{ uid: number; classId: number; loginKey: string; autoSit: number }>;
  /** Not every server plays on for somebody who is away. */
  EVT_CLI_CANCEL_TRUST?: Hears<object>;
  EVT_CLI_HOME_FORE: Hears<{ loginKey: string }>;
  EVT_SVR_LOGIN_SUCC: Says<never>;
  EVT_SVR_LOGIN_FAIL: Says<{ errorCode: number; errMsg: string }>;
  /** Elsewhere a refused change of table is a refused login. */
  EVT_SVR_CHANGE_TABLE_FAIL?: Says<{ errorCode: number; errMsg: string }>;
  EVT_SVR_SIT_DOWN_FAIL?: Says<Failure>;
  EVT_SVR_HOME_FORE_FAIL: Says<Failure>;
  EVT_BROADCAST_SIT_DOWN: Says<SeatedPlayer>;
  EVT_BROADCAST_STAND_UP?: Says<Left>;
  EVT_BROADCAST_LOGOUT_SUCC: Says<Left>;
  EVT_BROADCAST_TRUST?: Says<{ uid: number; seatId: number; trustStatus: number }>;
  EVT_USER_TABLE_BROADCAST: Packet<{ msg: string }, { msg: string }>;
  EVT_SYS_TABLE_BROADCAST: Says<{ tid: number; msg: string }>;
}

/** A player as everybody at the table sees him. */
export interface SeatedPlayer {
  uid: number;
  seatId: number;
  gender: string;
  exp: number;
  userName: string;
  pic: string;
  giftId: number;
  vip: number;
  seatChips: number;
  userChips: number;
}
