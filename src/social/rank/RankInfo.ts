import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { clock } from '../../shared/clock';

const entryShape = recordOf({ uid: num, name: str, gender: str, mPic: str, sPic: str, value: num, status: num });
const placeShape = recordOf({ rank: num, value: num });

/** The richest, and who won most. */
export type RankType = 'wealth' | 'uptrend';
export type RankEntry = ReturnType<typeof entryShape>;
export type OwnPlace = ReturnType<typeof placeShape>;

const rankRequest = () =>
  new ApiRequest({
    path: 'rank/list',
    fields: ['type', 'rank'],
    reply: { data: listOf(entryShape), my_info: maybe(placeShape) },
    otherwise: 'common.badNetworkForLoging',
  });

export type RankReply = ReplyOf<ReturnType<typeof rankRequest>>;

/** An answer is good for so long, counted from its question. */
const FRESH = 20_000;

/** The leaderboards. */
export class RankInfo {
  /** One for each list, so that a quick look at the other one isn't lost. */
  private readonly requests = { wealth: rankRequest(), uptrend: rankRequest() };
  private known: Partial<Record<RankType, { reply: RankReply; askedAt: number }>> = {};

  /** Each answer holds the player's own place: the next one to sign in has another. */
  init(): void {
    const forget = () => {
      this.known = {};
    };
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, forget, this);
  }

  getRankData(query: { type: RankType; rank: 'world' }, onData: (reply: RankReply) => void, onFail: () => void): void {
    const askedAt = clock.now();
    const known = this.known[query.type];
    if (known && askedAt - known.askedAt < FRESH) {
      onData(known.reply);
      return;
    }
    this.requests[query.type].send(query, {
      done: (reply) => {
        this.known[query.type] = { reply, askedAt };
        onData(reply);
      },
      failed: onFail,
    });
  }

  cancelGetRankDataRequest(): void {
    for (const request of Object.values(this.requests)) request.cancel();
  }
}

declare module '../../core/context' {
  interface Context {
    rankInfo: RankInfo;
  }
}
