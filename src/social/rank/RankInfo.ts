import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, some, str } from '../../core/http/shape';
import { clock } from '../../shared/clock';

const entryShape = recordOf({ uid: num, name: str, gender: str, mPic: str, sPic: str, value: num, status: num });
const placeShape = recordOf({ rank: num, value: num });

/** The richest, and who won most. */
export type RankType = 'wealth' | 'uptrend';
export type RankEntry = ReturnType<typeof entryShape>;
export type OwnPlace = ReturnType<typeof placeShape>;

const list = new ApiRequest({
  path: 'rank/list',
  fields: ['type', 'rank'],
  reply: { data: listOf(entryShape), my_info: some(placeShape) },
  otherwise: 'common.badNetworkForLoging',
});

export type RankReply = ReplyOf<typeof list>;

/** An answer is good for so long, counted from its question. */
const FRESH = 20_000;

/** The leaderboards. */
export class RankInfo {
  private known: Partial<Record<RankType, { reply: RankReply; askedAt: number }>> = {};

  /** Each answer holds the player's own place: the next one to sign in has another. */
  init(): void {
    const forget = () => {
      this.known = {};
    };
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, forget, this);
  }

  /** What is still fresh, without asking. */
  knownData(type: RankType): RankReply | undefined {
    const known = this.known[type];
    return known && clock.now() - known.askedAt < FRESH ? known.reply : undefined;
  }

  getRankData(query: { type: RankType; rank: 'world' }, { done, failed, asksWhy }: RequestCallbacks<RankReply>): void {
    const askedAt = clock.now();
    const take = (reply: RankReply) => {
      this.known[query.type] = { reply, askedAt };
      done?.(reply);
    };
    list.send(query, { done: take, failed, asksWhy });
  }
}

declare module '../../core/context' {
  interface Context {
    rankInfo: RankInfo;
  }
}
