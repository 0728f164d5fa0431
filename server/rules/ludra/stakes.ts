import type { LudraPlayer } from './LudraHand';

export interface Stakes {
  blind: number;
  /** In double rooms a loss grows with the tiles left and the passes. */
  isDouble: boolean;
}

/** Who can't lay pays this to the player whose tile stopped him. */
export const passPrice = ({ blind }: Stakes): number => blind;

/** What a loser pays the winner at the end. */
export function lossOf({ tiles, passes }: Pick<LudraPlayer, 'tiles' | 'passes'>, endOdds: number, stakes: Stakes) {
  const loss = stakes.blind * endOdds;
  return stakes.isDouble ? loss * tiles.length * (passes + 1) : loss;
}
