import { TOP_UP_FILE } from '../content/content';
import { type GameType, roomsOf } from '../rooms';
import { route } from '../web/route';
import type { Feature } from './Feature';

const VERSION = { verCode: 0, verName: '', latestVer: 0 };
const GUIDED_GAMES: GameType[] = ['zq', 'orvel', 'korrin', 'vindle'];

/** Below what the cheapest room asks for, a player is shown where to get chips. */
const bankruptCondition = Object.fromEntries(
  GUIDED_GAMES.map((game) => [game, Math.min(...roomsOf(game).map((room) => room.forbiddenPlayChips))]),
);

/** What this operator has switched on, the same for everybody. */
export function switches(): Feature {
  return {
    userRecord: () => ({
      ...VERSION,
      bankruptCondition,
      levelOpen: { korrinHundred: 1, hundredHilo: 1 },
      funcSta: {},
      paymentJson: TOP_UP_FILE,
    }),
    routes: {
      // No offer runs; the lobby asks anyway.
      'pay_order/limitPaySet': route({}, () => ({ leftTime: 0, goodsInfo: [], payOrderInfo: [] })),
    },
  };
}
