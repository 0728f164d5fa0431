import { g } from '../../core/context';
import type { TextKey } from '../../core/lang/textKeys';
import { KorrinCardType } from '../../protocol/games/korrinCodes';

/** A result that opens the jackpot, and how much of it. */
export interface PotShare {
  name: string;
  share: string;
}

const HAND_NAMES: Record<number, TextKey> = {
  [KorrinCardType.TYPE_SIX_DEVIL]: 'korrinCardType.sixDevil',
  [KorrinCardType.TYPE_TWIN]: 'korrinCardType.twinCards',
  [KorrinCardType.TYPE_SMALL]: 'korrinCardType.smallCards',
  [KorrinCardType.TYPE_BIG]: 'korrinCardType.bigCards',
  [KorrinCardType.TYPE_DOUBLE]: 'korrinCardType.double',
  [KorrinCardType.TYPE_KARTU_BIASA]: 'korrinCardType.kartuBiasa',
  [KorrinCardType.TYPE_THREE_CARDS]: 'korrinCardType.threeCards',
};

/** By total; 4 and 17 pay alike. */
const DICE_RESULTS: readonly [total: number, name: () => string][] = [
  [3, () => g.lang.getContent('diceHundred.threeOne')],
  [18, () => g.lang.getContent('diceHundred.threeSix')],
  [17, () => '4/17'],
];

/** The window has so many rows. */
const MOST_SHARES = 3;

/** The best first. */
export function korrinShares(rule: Readonly<Record<string, number>>): PotShare[] {
  return Object.entries(rule)
    .sort(([a], [b]) => Number(b) - Number(a))
    .slice(0, MOST_SHARES)
    .map(([type, share]) => ({
      name: HAND_NAMES[Number(type)] ? g.lang.getContent(HAND_NAMES[Number(type)]!) : type,
      share: `${share}%`,
    }));
}

export const diceShares = (rule: Readonly<Record<string, number>>): PotShare[] =>
  DICE_RESULTS.filter(([total]) => rule[total] !== undefined).map(([total, name]) => ({
    name: name(),
    share: `${rule[total]}%`,
  }));

/** An example of the dice behind a region that opened the jackpot, by the region's number. */
export const WINNING_DICE: Readonly<Record<number, readonly number[]>> = {
  31: [1, 1, 1],
  36: [6, 6, 6],
  14: [1, 1, 2],
  27: [6, 6, 5],
};
