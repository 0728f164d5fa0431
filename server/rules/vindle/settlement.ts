import { type VindleCardType, VindleRoomDef } from '../../../src/protocol/games/vindleCodes';
import { taemOf } from '../../../src/shared/vindle';
import type { VindleEnd, VindlePlayer } from './VindleHand';

const { gameoverType: Ending, cardType: Kind } = VindleRoomDef;

/** Stakes that the called player pays for each card thrown after his. */
export const CALL_PRICE = 1 / 2;

/** Stakes that everybody pays the holder of a special kind. */
const KIND_PRICES: Partial<Record<VindleCardType, number>> = {
  [Kind.VINDLE_STRAIGHT_FLUSH]: 7,
  [Kind.VINDLE_4_OF_A_KIND]: 6,
  [Kind.VINDLE_FULL_HOUSE]: 5,
  [Kind.VINDLE_FLUSH]: 4,
  [Kind.VINDLE_STRAIGHT]: 3,
  [Kind.VINDLE_3_OF_A_KIND]: 2,
};

export interface Debt {
  from: VindlePlayer;
  to: VindlePlayer;
  stakes: number;
}

/** Who pays whom at the end of a hand. Who can't pay everybody pays the best hands first. */
export function debtsOf(end: VindleEnd, players: readonly VindlePlayer[]): Debt[] {
  const { winner, opener } = end;
  if (end.type === Ending.VINDLE_OPEN && opener !== winner) return fineFor(end, players);
  return players.filter((player) => player !== winner).map((from) => ({ from, to: winner, stakes: lossOf(from, end) }));
}

function lossOf(loser: VindlePlayer, { type, winner, bomber, isFirstRound }: VindleEnd): number {
  if (type === Ending.VINDLE_OPEN) return KIND_PRICES[winner.cardType] ?? (isFirstRound ? 2 : 1);
  if (type === Ending.VINDLE_SELF_DRAW) return 3;
  return loser === bomber ? 3 : 1;
}

/** Somebody opened too early: he pays all others, and more to those who had fewer points. */
function fineFor({ opener, isFirstRound }: VindleEnd, players: readonly VindlePlayer[]): Debt[] {
  const points = taemOf(opener!.cards);
  const price = isFirstRound ? 2 : 1;
  return players
    .filter((player) => player !== opener)
    .sort((a, b) => taemOf(a.cards) - taemOf(b.cards))
    .map((to) => ({ from: opener!, to, stakes: taemOf(to.cards) < points ? price + 1 : price }));
}
