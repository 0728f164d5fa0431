import type { EnterRecord, InvitePush, LevelUpPush, OnlineRecord, PushMessage, ServerAddress } from '../records';
import { eventTable } from './eventTable';

// Some names are spoken of nowhere here: the game's other ends know them, too.

export const BroadcastBeanEvent = eventTable('BroadcastBeanEvent', [
  'EVT_CLI_LOGIN',
  'EVT_CLI_LOGOUT',
  'EVT_SVR_LOGIN_SUCCESS',
  'EVT_SVR_LOGIN_FAIL',
  'EVT_SVR_LOGOUT_SUCCESS',
  'EVT_CLI_TRANSMIT_MULTICAST',
  'EVT_CLI_TRANSMIT_BROADCAST',
  'EVT_CLI_REQ_SET_GAME_ID',
  'EVT_SVR_SPEAKER',
]);

export const DataBeanEvent = eventTable('DataBeanEvent', [
  'EVT_USER_CHIPS_CHANGE',
  'EVT_USER_PIC_CHANGE',
  'EVT_USER_NAME_CHANGE',
  'EVT_USER_LEVELUP',
  'ENTER_FADA_SUCESS',
  'ON_KEY_BACK_PRESSED',
  'UPLOAD_PROFIT_FEED',
  'UPLOAD_FEEDBACK_PIC',
  'EVT_UPLOAD_FEEDBACK_PIC',
  'UPLOAD_INVITE_CODE_PIC',
  'UPLOAD_HAJRA_EXP',
  'ON_IOS_BUY_SUCESS',
  'ON_IOS_BUY_FAIL',
  'SD_MAC_GET',
  'EVT_BANKRUPT_BROADCAST',
  'EVT_ACTIVITY_CENTER_RED_DOT',
  'EVT_TASK_CENTER_RED_DOT',
  'UPDATA_BACKPACK_DATA',
  'EVT_UPLOAD_FEEDBACK_LIST',
  'EVT_USER_BOX_CHIPS_VARY',
  'EVT_BROADCAST_NEW_DAY',
  // the player listens again after a broken line: whatever was pushed meanwhile is lost
  'EVT_NEWS_MISSED',
  // a wish was carried out: what else it changes is pushed
  'EVT_WISH_GRANTED',
  // a wish was refused, or carried out unheard: its window shows how things were before
  'EVT_CONTENT_OUTDATED',
]);

/** One for each game; it leads to one of its tables. */
const ENTER_EVENTS = [
  'EVT_ENTER_LUDRA',
  'EVT_ENTER_ORVEL',
  'EVT_ENTER_KORRIN',
  'EVT_ENTER_VINDLE',
  'EVT_ENTER_KORRIN_HUNDRED',
  'EVT_ENTER_DICE_HUNDRED',
] as const;

const regularLobbyEvents = eventTable('LobbyBeanEvent', [
  'EVT_LOGIN_SUCCESS',
  'EVT_LOGIN_FAILED',
  ...ENTER_EVENTS,
  'EVT_QUIT_TO_LOBBY',
  // the player doesn't want to wait for a table any longer
  'EVT_ENTERING_CALLED_OFF',
  'EVT_REDDOT_BROADCAST',
  'EVT_LOGOUT',
  'EVT_LOGOUT_CLEAR',
  'EVT_QUIT_TO_LOGIN',
  'EVT_MESSENGER_INVITE_SUCESS',
  'EVT_BROADCAST_INFO_UPDATE',
  'EVT_AUTO_LOGIN_SERVER',
  'ON_KEY_BACK_PRESSED',
  'ENTER_BACKGROUND',
  'ENTER_FOREGROUND',
  'UPDATA_NETWORK_DELAY',
  'ON_TABLE_LIST_HIDE',
  'ON_MID_BUTTON_MORE_CLICK',
  'OFF_MID_BUTTON_MORE_CLICK',
  'PLAY_HIDE_FREE_CHIPS_ANIM',
  'EVT_NOVICE_UPDATE',
  'EVT_START_VINDLE_NEW_GUIDE',
  'EVT_GENDER_UPDATE',
  'ENTER_BACKPACK_UPDATE_GIFT',
  'EVT_TIMEDAWAR_COUNT_DOWN',
  'EVT_UPDATE_FIRSTFADA',
  'EVT_UPDATE_HAJRA',
  'EVT_FLASH_SALE_OVER',
  'REBATE_BUY_CLICK',
  'UPDATA_POINT_PLAY_STATE',
  'UPDATE_EXCHANGE_TICKET',
  'UPDATE_EXCHANGE_TASK_LIST',
  'UPDATE_EXCHANGE_SURPLUS_COUNT',
  'EVT_REFRESH_LUCKY_FADA',
  'EVT_REBATE_CHARGE',
  'EVT_REBATE_CHIPS_DELIVER',
  'EVT_FADA_GET_LOTTERY_TIME',
  'EVT_CLOSE_FLASH_FADA',
  'EVT_MESSAGE_REWARD_REFRESH',
  'EVT_MAIL_ARRIVED',
  'ENTER_COFFER_UPDATE_PWD',
  'UPDATE_FRIEND_DATA',
  'EVT_ON_FADA_BUY',
  'REMOVE_FADA_COVER',
  'UPDATE_EXCHANGE_HISTORY',
  'UPDATE_EXCHANGE_ITEM',
  'EVT_ENTER_VINDLE_GUIDE_SCENE',
  'EVT_LOGIN_JOBS',
  'EVT_TABLE_LIST_SHOW',
  'EVT_TABLE_LIST_BUBBLE_DATA',
  'EVT_CLOSE_ACTIVITY_VIEW',
]);

/** A few names break the pattern. That does no harm as long as everybody goes through the constants. */
export const LobbyBeanEvent = {
  ...regularLobbyEvents,
  EVT_CHANGE_ICON: 'LobbyBeanEvent.EVT_CHANGE_ICON.',
} as const;

export const SocketBeanEvent = eventTable('SocketBeanEvent', [
  'EVT_CONNECT_SUCCESS',
  'EVT_CONNECT_FAILURE',
  'EVT_CLOSED',
  'EVT_DISCONNECT',
  'EVT_CONNECT_GAME',
  'EVT_CONNECT_GAME_SUCCESS',
  'EVT_CLOSE_GAME',
  'EVT_CONNECT_BACKEND_FAILED',
  'EVT_BACKEND_CLOSE',
  'EVT_CONNECT_BROADCAST',
  'EVT_CONNECT_BROADCAST_SUCCESS',
  'EVT_CLOSE_BROADCAST',
  'EVT_CHECK_HEART_BEAT_FAILED',
  'EVT_SEND',
]);

const regularTableEvents = eventTable('TableBeanEvent', [
  'EVT_TABLE_READY_STATUS',
  'ON_KEY_BACK_PRESSED',
  'SIT_DOWN_CLICK',
  'EVT_CLI_REQUEST_SIT_DOWN',
  'EVT_CLI_REQUEST_STAND_UP',
  'EVT_CLI_REQUEST_FOLD',
  'EVT_CLI_REQUEST_CALL',
  'EVT_CLI_REQUEST_CHECK',
  'EVT_BROADCAST_SHOWCARD_CLICKED',
  'EVT_CLI_REQUEST_RAISE',
  'EVT_CLI_USER_TABLE_BROADCAST',
  'EVT_BROADCAST_USER_EMOJI',
  'EVT_BROADCAST_USER_CHAT',
  'EVT_BROADCAST_MAGIC_USE',
  'EVT_BROADCAST_ADD_FRIEND',
  'EVT_UPDATE_SEND_GIFT',
  'EVT_BROADCAST_SEND_CHIPS',
  'EVT_UPDATE_SEAT_GIFT',
  'EVT_OBTAIN_LESSER_BAIRAM_PROP',
  'EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL',
  'EVT_UPDATE_SPEAKER_NUM',
  'EVT_UPDATE_MAGIC_NUM',
  'EVT_MINUS_SPEAKER_NUM',
  'EVT_SPKAKER_NUM_VARY',
  'EVT_WORLD_SPEAK_OUT',
  'EVT_WORLD_SPEAK_CLOSE',
  'EVT_TABLE_BLIND',
  'EVT_TABLE_SLOT',
  'EVT_TABLE_SLOT_FOLD',
  'EVT_QUICK_PAY_CLOSE',
  'EVT_BANKRUPT_PAY_CLOSE',
  'EVT_WORLD_CHAT_MESSAGE',
  'EVT_FLASH_FADA_SHOW',
  'EVT_TOTAL_CLOSE',
  'EVT_CLI_REQUEST_REPETITION_RAISE',
  'EVT_CLOSE_SLOT_HINT',
  'EVT_CLOSE_ORVEL_BIG_CARD_TYPE_EFFECT',
  'BUY_IN_REQUEST',
  'SEND_MAGIC',
  'EVT_CLI_REQUEST_EXCHANGE_CARD',
  'EVT_TABLE_SLOT_OUT',
]);

export const TableBeanEvent = {
  ...regularTableEvents,
  RECONNECT_REQUEST: 'TableUIEvent.RECONNECT_REQUEST ',
  EVT_CLI_REQUEST_RETURN_TABLE: 'TableBeanEvent.EVT_CLI_REQUEST_RETURN_TABL',
} as const;

/** Every event table. A feature with a table of its own adds it here by module augmentation. */
export interface EventTables {
  BroadcastBeanEvent: typeof BroadcastBeanEvent;
  DataBeanEvent: typeof DataBeanEvent;
  LobbyBeanEvent: typeof LobbyBeanEvent;
  SocketBeanEvent: typeof SocketBeanEvent;
  TableBeanEvent: typeof TableBeanEvent;
}

export type EventName = {
  [Table in keyof EventTables]: EventTables[Table][keyof EventTables[Table]];
}[keyof EventTables];

/**
 * What an event carries. An event that isn't listed carries nothing: its listeners read the shared state again.
 * Whoever emits an event with data declares the data by module augmentation, beside the code that emits it.
 */
export interface Events extends Record<`LobbyBeanEvent.${(typeof ENTER_EVENTS)[number]}`, EnterRecord> {
  'BroadcastBeanEvent.EVT_CLI_LOGIN': { uid: number; loginKey: string };
  'BroadcastBeanEvent.EVT_SVR_LOGIN_FAIL': { errorCode: number };
  /** 2 means that the account signed in elsewhere. */
  'BroadcastBeanEvent.EVT_SVR_LOGOUT_SUCCESS': { errorCode: number };

  'DataBeanEvent.EVT_USER_LEVELUP': LevelUpPush;
  'DataBeanEvent.UPLOAD_PROFIT_FEED': UploadReply;
  'DataBeanEvent.UPLOAD_FEEDBACK_PIC': { filePath: string };
  /** The reply's text as it came. */
  'DataBeanEvent.EVT_UPLOAD_FEEDBACK_PIC': { jsonData: string };
  'DataBeanEvent.UPLOAD_INVITE_CODE_PIC': UploadReply;
  'DataBeanEvent.UPLOAD_HAJRA_EXP': LevelUpPush;
  'DataBeanEvent.ON_IOS_BUY_SUCESS': string;
  'DataBeanEvent.ON_IOS_BUY_FAIL': Partial<PurchaseAnswer>;
  /** The device key. */
  'DataBeanEvent.SD_MAC_GET': string;
  'DataBeanEvent.EVT_BANKRUPT_BROADCAST': PushMessage;
  /** When it was asked for, as `askNow` counts. */
  'DataBeanEvent.EVT_WISH_GRANTED': { asked: number };

  'LobbyBeanEvent.EVT_QUIT_TO_LOBBY': { isLogout?: boolean; tableType?: number; isFromGuide?: boolean } | undefined;
  'LobbyBeanEvent.EVT_MESSENGER_INVITE_SUCESS': InvitePush;
  'LobbyBeanEvent.EVT_AUTO_LOGIN_SERVER': OnlineRecord;
  /** Milliseconds there and back; 99999 when the heartbeat went unanswered. */
  'LobbyBeanEvent.UPDATA_NETWORK_DELAY': number;
  'LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT': { giftId: number };
  /** Seconds left; 0 when the chest is ready. */
  'LobbyBeanEvent.EVT_TIMEDAWAR_COUNT_DOWN': { lotteryNextCountDown: number };
  'LobbyBeanEvent.UPDATE_EXCHANGE_SURPLUS_COUNT': PushMessage;
  /** By how much the purse has changed. */
  'LobbyBeanEvent.EVT_REBATE_CHIPS_DELIVER': { deltaChips: number };

  'SocketBeanEvent.EVT_CONNECT_GAME': ServerAddress;
  'SocketBeanEvent.EVT_CONNECT_BROADCAST': ServerAddress;

  'TableBeanEvent.EVT_TABLE_READY_STATUS': { ready: boolean };
  /** Seat index, 0-based. */
  'TableBeanEvent.SIT_DOWN_CLICK': number;
  'TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN': { seatId: number; buyInChips: number; systemSelect: number };
  /** Chips put in now; the games name them differently, and some say by what kind of bet. */
  'TableBeanEvent.EVT_CLI_REQUEST_RAISE':
    | { betType: number; bet: number }
    | { betChips: number }
    | { regionId: number; betChips: number };
  /** The message as JSON text. */
  'TableBeanEvent.EVT_CLI_USER_TABLE_BROADCAST': string;
  'TableBeanEvent.EVT_TABLE_BLIND': { blind: number };
  'TableBeanEvent.EVT_WORLD_CHAT_MESSAGE': PushMessage;
}

export type EventData<Name extends EventName> = Name extends keyof Events ? Events[Name] : undefined;

/** What the phone's own store says about a purchase; `resultCode` 0 is a success, `info` its receipt. */
export interface PurchaseAnswer {
  resultCode: number | string;
  info: string;
}

/** The answer to a picture upload; `ret` is 0. */
export interface UploadReply {
  ret: number;
  info?: { url?: string };
}
