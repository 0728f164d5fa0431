import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { readProduct } from '../products';

const progress = new ApiRequest({
  path: 'lucky_one/progress',
  fields: ['paymentMode'],
  reply: {
    /** Each purchase of it brings a code. */
    payment: maybe(readProduct),
    /** Seconds. */
    gameStartTime: num,
    gameEndTime: num,
    issueNumber: num,
    betCount: num,
    /** Seconds until the draw. */
    countDown: num,
    /** 1 once the period's codes are drawn. */
    status: num,
    lotteryInfo: listOf(str),
    pic: str,
    userNames: listOf(str),
  },
});
const winner = recordOf({ num: str, uid: num, name: str, pic: str });
const period = recordOf({
  issueNumber: num,
  /** The prize. */
  name: str,
  lotteryTime: num,
  descThumbPic: str,
  lotteryInfo: listOf(winner),
});
const history = new ApiRequest({ path: 'lucky_one/history', reply: { info: listOf(period) } });
const mine = new ApiRequest({
  path: 'lucky_one/mineNum',
  reply: { numList: listOf(str) },
  otherwise: 'common.badNetworkForLoging',
});

const contactShape = {
  gender: str,
  name: str,
  address: str,
  /** District or village. */
  village: str,
  /** City. */
  county: str,
  /** Province. */
  prefecture: str,
  phoneNo: str,
};
const readContact = new ApiRequest({ path: 'users/getContact', reply: contactShape });
const writeContact = new ApiRequest({
  path: 'users/setContact',
  fields: ['gender', 'name', 'address', 'village', 'county', 'prefecture', 'phoneNo'],
  otherwise: 'common.badNetworkForLoging',
});

export type LuckyPeriod = ReplyOf<typeof progress>;
export type PastPeriod = ReturnType<typeof period>;
export type LuckyWinner = ReturnType<typeof winner>;
export type Contact = { [Name in keyof typeof contactShape]: string };

/** The lucky top-up draw. */
export class LuckyFadaInfo {
  requestLuckyFadaListData(callbacks: RequestCallbacks<LuckyPeriod>): void {
    progress.send({ paymentMode: g.user.paymentMode }, callbacks);
  }

  requestLuckyFadaHistory(callbacks: RequestCallbacks<ReplyOf<typeof history>>): void {
    history.send({}, callbacks);
  }

  requestLuckyFadaMine(callbacks: RequestCallbacks<ReplyOf<typeof mine>>): void {
    mine.send({}, callbacks);
  }

  submitUserInfo(contact: Contact, callbacks: RequestCallbacks<unknown>): void {
    writeContact.send(contact, callbacks);
  }

  getUserInfo(callbacks: RequestCallbacks<Contact>): void {
    readContact.send({}, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    luckyFadaInfo: LuckyFadaInfo;
  }
}
