import { KorrinCardType } from '../../../src/protocol/games/korrinCodes';
import { BANKER_REGION } from '../../../src/protocol/games/korrinHundred';
import { doubleSixSet } from '../../../src/shared/domino';
import { shuffled } from '../../../src/shared/random';
import { type Arrangement, arrangementsOf, strengthOf } from '../korrin/arrangements';
import type { HundredRules } from './HundredRules';

const TILES = 4;
const REGIONS = [0, 1, 2, 3];

const JACKPOT = {
  [KorrinCardType.TYPE_SMALL]: 10,
  [KorrinCardType.TYPE_TWIN]: 30,
  [KorrinCardType.TYPE_SIX_DEVIL]: 60,
};
/** The rarer, the more: together they pay out nearly all that winners pay in. */
const JACKPOT_LIMIT = {
  [KorrinCardType.TYPE_SMALL]: 2,
  [KorrinCardType.TYPE_TWIN]: 4,
  [KorrinCardType.TYPE_SIX_DEVIL]: 10,
};

/** Four hands against the banker's. Everybody lays his tiles as well as they go; equal hands give the stakes back. */
export const korrinHundred: HundredRules<readonly Arrangement[]> = {
  appeal: new Map(REGIONS.map((regionId) => [regionId, 1])),
  jackpotRule: JACKPOT,
  jackpotLimit: JACKPOT_LIMIT,

  /** The banker's hand is the last. */
  draw(random) {
    const tiles = shuffled(doubleSixSet, random);
    return [...REGIONS, BANKER_REGION].map((hand) => arrangementsOf(tiles.slice(hand * TILES, (hand + 1) * TILES))[0]!);
  },

  oddsOf: (hands, regionId) => Math.sign(strengthOf(hands[regionId]!) - strengthOf(hands[BANKER_REGION]!)),

  opensJackpot(hands) {
    const best = Math.max(...REGIONS.map((regionId) => hands[regionId]!.cardType));
    if (!(best in JACKPOT)) return undefined;
    return { regionId: REGIONS.find((regionId) => hands[regionId]!.cardType === best)!, rule: best };
  },
};
