import type { NextTurn } from '../betting/turnChoices';
import type { ChatLine } from '../talk/ChatRecord';
import type { LastHand } from './LastHand';

/**
 * What a player keeps for as long as he is at one table, also when its scene is built anew for a turned phone. Whoever
 * lets him choose something adds it here; `g.tableRoad.visit` has it.
 */
export interface Visit {
  /** He has come to this very table, which may be full. Where the server chooses, a chair is found for him. */
  hasChosenTable: boolean;
  /** He goes home when the hand is over. */
  endsWithHand: boolean;
  /** He is about to stand up, because he wants to or because he looks at something else, and still sits. */
  standsUp?: 'asked' | 'away';
  lastHand?: LastHand;
  /** What he has chosen to do on his next turn at a betting table. */
  nextTurn?: NextTurn;
  /** The chip that he bets with at a table for a hundred, by its place among them. */
  chip?: number;
  /** The table's blind, and how much of it he bets at its slot machine: there he goes on when he changes tables. */
  slot?: { blind: number; bet?: number };
  /** He speaks by loudspeaker. */
  isLoud?: boolean;
  /** What he has written, and not said yet. */
  unsaid?: string;
  /** What was said there. */
  readonly said: ChatLine[];
}

/** Who comes back to a table whose last hand he has seen to its end isn't told of it again. */
export const newVisit = (before?: Visit): Visit => ({
  hasChosenTable: false,
  endsWithHand: false,
  lastHand: before?.lastHand?.isKnown ? before.lastHand : undefined,
  slot: before?.slot,
  said: [],
});
