import { ApiRequest } from '../../core/http/ApiRequest';
import { mapOf, maybe, num, recordOf, type Shape, str } from '../../core/http/shape';

const gameRecord = recordOf({
  maxChips: num,
  count: num,
  winRate: num,
  oneMaxWin: num,
  odds: mapOf(num),
  maxCard: str,
  maxPoker: str,
});

/** What a player has reached at one game. */
export type GameRecord = typeof gameRecord extends Shape<infer Record> ? Record : never;

export const NOTHING_YET: GameRecord = gameRecord({});

export const ownProfile = new ApiRequest({
  path: 'users/info',
  fields: ['otherUid'],
  reply: {
    chips: num,
    exp: num,
    giftId: num,
    safeBox: maybe(recordOf({ isHasPass: num })),
    classifyInfo: mapOf(gameRecord),
  },
  owned: ({ chips, exp }: { chips: number; exp: number }) => ({ chips, exp }),
  otherwise: 'common.badNetworkForLoging',
});

export const editProfile = new ApiRequest({
  path: 'users/edit',
  fields: ['gender', 'name'],
  reply: { gender: str, name: str },
});
