import { type Field, purse, text, u8, u16, u32, u64, when } from '../fields';
import { packet } from '../packet';

/** Chips on the seat, and all the player owns. */
export const chips = { seatChips: u64, userChips: purse };
export const failure = { errorCode: u16, errorMsg: text };

const left = (seat: Field<number>) => ({ uid: u32, seatId: seat, reason: u16 });

/** Who somebody at a table is, as most snapshots begin to tell of him. */
export const person = {
  uid: u32,
  gender: text,
  exp: u32,
  userName: text,
  pic: text,
  giftId: u16,
  trustStatus: u8,
  vip: u8,
};

/** Bodies that games send under ids of their own. */
export const changeTable = {
  uid: u32,
  /** Of the table being left. */
  classId: u32,
  loginKey: text,
  version: text,
  processKey: u32,
  autoSit: u8,
};
/** The same as the servers of the two card games want it. */
export const changeCardTable = {
  uid: u32,
  classId: u32,
  loginKey: text,
  autoSit: u8,
  version: text,
  processKey: u32,
};
export const trust = (seat: Field<number>) => ({ uid: u32, seatId: seat, trustStatus: u8 });

/** What the tables of all games have in common, the ids included. */
export const tablePackets = (seat: Field<number>) => ({
  EVT_CLI_LOGIN: packet('EVT_CLI_LOGIN', 0x1000, {
    uid: u32,
    loginKey: text,
    version: text,
    processKey: u32,
    tid: u32,
    /** 1: the server picks the table. */
    systemSelect: u8,
    tableType: when('systemSelect', 0, u8),
    classId: when('systemSelect', 0, u32),
    autoSit: u8,
  }),
  EVT_CLI_STAND_UP: packet('EVT_CLI_STAND_UP', 0x1004, {}),
  EVT_CLI_LOGOUT: packet('EVT_CLI_LOGOUT', 0x1006, {}),
  /** The message is a number for two codes: the chips limit and the level asked for. */
  EVT_SVR_LOGIN_FAIL: packet('EVT_SVR_LOGIN_FAIL', 0x2001, { errorCode: u16, errMsg: text }),
  EVT_BROADCAST_SIT_DOWN: packet('EVT_BROADCAST_SIT_DOWN', 0x2002, {
    uid: u32,
    seatId: seat,
    gender: text,
    exp: u32,
    userName: text,
    pic: text,
    giftId: u16,
    vip: u8,
    ...chips,
  }),
  EVT_SVR_SIT_DOWN_FAIL: packet('EVT_SVR_SIT_DOWN_FAIL', 0x2003, failure),
  EVT_BROADCAST_STAND_UP: packet('EVT_BROADCAST_STAND_UP', 0x2004, left(seat)),
  EVT_BROADCAST_LOGOUT_SUCC: packet('EVT_BROADCAST_LOGOUT_SUCC', 0x2006, left(seat)),
  /** Both ways: what players say to the table, as JSON. */
  EVT_USER_TABLE_BROADCAST: packet('EVT_USER_TABLE_BROADCAST', 0xc004, { msg: text }),
  /** What the operator tells the table, as JSON. */
  EVT_SYS_TABLE_BROADCAST: packet('EVT_SYS_TABLE_BROADCAST', 0xc002, { tid: u32, msg: text }),
});
