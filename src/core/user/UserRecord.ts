import { listOf, mapOf, maybe, num, recordOf, type Shaped, some, str } from '../http/shape';
import type { InvitePush } from '../records';

export const serverShape = recordOf({ ip: str, port: num });
export const serversShape = listOf(serverShape);

export const redDotShape = recordOf({
  activityCenter: num,
  exchangeTask: num,
  feedback: num,
  lesserBairam: num,
  luckRoulette: num,
  mail: recordOf({ friend: num, system: num }),
  newYearPray: num,
  novicePack: num,
  payHistory: num,
  rebatePaySet: num,
  rechargLott: num,
  selectedTask: num,
  snowball: num,
  taskDaily: recordOf({ all: num, zq: num, orvel: num, korrin: num, vindle: num }),
  timedBox: num,
});

export const settingShape = recordOf({
  music: num,
  volume: num,
  sound: num,
  vibrate: num,
  autoSeat: num,
  autoBuy: maybe(num),
});

const userTable = {
  /** 0 while nobody is signed in. */
  uid: num,
  loginKey: str,
  loginType: str,
  name: str,
  gender: str,
  sPic: str,
  mPic: str,
  bPic: str,
  exp: num,
  chips: num,
  ticket: num,
  magic: num,
  speaker: num,
  giftId: num,
  printSwitch: num,

  proxy: maybe(serversShape),
  wsproxy: serversShape,
  accelerator: serversShape,
  broadcast: serverShape,
  /** By the games' names in web requests. */
  gameSvr: mapOf(serversShape),
  cdn: str,
  cdnUpload: str,
  giftFile: str,
  paymentJson: str,
  verCode: num,
  verName: str,
  latestVer: num,
  debugLogBeforeDays: maybe(num),
  debugLogUploadTime: num,

  funcSta: mapOf(num),
  redDot: redDotShape,
  isInReview: num,
  /** 1 where the operator carries out a numbered wish once, and tells what came of it when the answer got lost. */
  wishes: num,

  enableMagic: maybe(num),
  /** At players, a minute; without one nothing is too much. */
  magicLimit: maybe(num),
  bankruptCondition: mapOf(num),
  levelOpen: recordOf({ korrinHundred: num, hundredHilo: num }),
  /** The table where the player still has a seat. */
  online: some(recordOf({ svrType: str, ip: str, port: num, tid: num, classId: num, isSitDown: num })),
  newPlayerGuide: some(
    recordOf({ vindle: recordOf({ hasGuide: num, hasGotReward: num, reward: recordOf({ chips: num }) }) }),
  ),
  timeMyDeal: num,
  timeMyDraw: num,
  timeOtherDeal: num,
  timeOtherDraw: num,
  /** Without settings everything sounds as it does for a new player. */
  settingInfo: some(settingShape),

  paymentMode: num,
  enableLocalPay: num,
  more: num,
  first_pay_gift: maybe(num),
  limitPaySetLeftTime: num,
  novicePack: listOf(recordOf({ status: num })),
  signIn: recordOf({ status: num }),
  messengerId: str,
  messengerImgUrl: recordOf({ invite: str }),
  fbid: str,
};

/**
 * The signed-in player as the server described him, kept up to date by pushes and replies. Features declare the members
 * they add by module augmentation.
 */
export interface UserRecord extends Shaped<typeof userTable> {
  level: number;
  /** What lies in his safe box; nothing until he has opened it. */
  boxChips?: number;
  /** The table type that quick play asks for. */
  defaultTableType: number;
  flashFada?: number;
  fadaOut?: number;
  /** Who has accepted an invitation since the last visit. */
  messengerInfo?: InvitePush;
}

export type RedDot = ReturnType<typeof redDotShape>;

export const readUser = recordOf(userTable) as (reply: unknown) => Omit<UserRecord, 'level' | 'defaultTableType'>;

declare module '../context' {
  interface Context {
    /** Always there; without a `uid` nobody is signed in. */
    user: UserRecord;
  }
}

export function nobody(): UserRecord {
  return { ...readUser({}), level: 0, defaultTableType: 0 };
}
