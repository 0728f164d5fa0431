import type { NextTurn } from '../betting/turnChoices';
import type { ChatLine } from '../talk/ChatRecord';

/**
 * What a player keeps for as long as he is at one table, also when its scene is built anew for a turned phone. Whoever
 * lets him choose something adds it here; `g.tableRoad.visit` has it.
 */
export interface Visit {
  /** He goes home when the hand is over. */
  endsWithHand: boolean;
  /** What he has chosen to do on his next turn at a betting table. */
  nextTurn?: NextTurn;
  /** When the table could be heard last. */
  heardAt?: number;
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

export const newVisit = (before?: Visit): Visit => ({ endsWithHand: false, slot: before?.slot, said: [] });
