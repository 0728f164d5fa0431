/** Records that several features hand to each other. */

/** As the server writes it; numbers may come as texts. */
type Amount = number | string;

/** What the operator gives at once: chips, props, gifts. Shown one after the other by the prize window. */
export interface PrizeRecord {
  chips?: Amount;
  magic?: Amount;
  gem?: Amount;
  exp?: Amount;
  ticket?: Amount;
  tariffe?: Amount;
  discount?: Amount;
  phoneBill?: Amount;
  /** Only the first is shown; `validTime` in seconds. */
  gift?: readonly { giftId: number; validTime: number }[];
  /** Chips are shown in thousands. */
  extraParams?: boolean;
}

/** Where a player wants to sit: a kind of room, or one table on a known server. */
export interface EnterRecord {
  classId?: number;
  tableType?: number;
  /** 1 to be seated at once. */
  autoSit?: number;
  /** 1 to let the server pick the room. */
  systemSelect?: number;
  ip?: string;
  port?: number;
  tid?: number;
  password?: string;
  /** Where he is led if he is too poor for this. */
  instead?: EnterRecord;
}

/** The seat that a player still holds somewhere else. */
export interface OnlineRecord {
  svrType: string;
  ip: string;
  port: number;
  tid: number;
  classId: number;
  isSitDown: number;
}

export interface ServerAddress {
  host: string;
  port: number;
}

/** A pushed message; `type` says what else is in it. */
export interface PushMessage {
  type: number;
  [member: string]: unknown;
}

export interface LevelUpPush {
  lv: number;
  gift?: PrizeRecord;
}

export interface InvitePush {
  userType: number;
  name: string;
  prize?: PrizeRecord;
  mailId: number | string;
}
