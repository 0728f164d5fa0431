import type { ServerKey } from '../core/games';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../core/http/ApiRequest';
import { listOf, mapOf, maybe, num, recordOf, type Shape, str } from '../core/http/shape';

/** Which table is asked about. */
export interface HundredQuery {
  gameType: ServerKey;
  tid: number;
}

/** Whether a region of the Korrin table won; `id` counts from 1. */
export interface RegionMark {
  id: number;
  isWin: number;
}

const mark = recordOf({ id: num, isWin: num });
/** Dice come as their numbers, the regions of the Korrin table as marks. */
const historyEntry: Shape<RegionMark | number> = (value) => (typeof value === 'object' ? mark(value) : num(value));

const person = { uid: num, name: str, chips: num, gender: str, sPic: str };
const fields = ['gameType', 'tid'] as const;

export const potList = new ApiRequest({
  path: 'table/potList',
  fields,
  reply: {
    pot: num,
    /** Percent of the jackpot by hand type, or by the total of the dice. */
    rule: mapOf(num),
    /** Of the last time it opened: what it paid, when, to whom, and for what. */
    award: maybe(num),
    lastTime: maybe(num),
    userInfo: listOf(recordOf({ ...person, rank: maybe(num) })),
    card: maybe(str),
    regionId: listOf(num),
  },
});
export const hundredHistory = new ApiRequest({
  path: 'table/hundredHistory',
  fields,
  reply: { history: listOf(listOf(historyEntry)) },
});
const lookers = new ApiRequest({
  path: 'table/hundredLooker',
  fields,
  reply: { looker: listOf(recordOf(person)) },
});

export type PotListReply = ReplyOf<typeof potList>;
export type HistoryReply = ReplyOf<typeof hundredHistory>;
export type LookerReply = ReplyOf<typeof lookers>;
/** Somebody who stands around the table. */
export type Looker = LookerReply['looker'][number];

/** Who stands around a hundred-player table. */
export class HundredInfo {
  private known?: { tid: number; reply: LookerReply };

  init(): void {
    this.known = undefined;
  }

  /** May answer twice: at once with who was there a while ago, then with who is there now. */
  getNotSeatListData(query: HundredQuery, { done, failed }: RequestCallbacks<LookerReply>): void {
    const keep = (reply: LookerReply) => {
      this.known = { tid: query.tid, reply };
      done?.(reply);
    };
    if (this.known?.tid === query.tid) done?.(this.known.reply);
    lookers.send({ ...query }, { done: keep, failed });
  }
}

declare module '../core/context' {
  interface Context {
    hundredInfo: HundredInfo;
  }
}
