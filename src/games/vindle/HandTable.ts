import type { Turn } from './rules/HandState';
import type { GameOverRecord } from './VindleBeanEvent';
import type { VindleSeat } from './VindleSeat';

/** What a hand needs of the table around it, from the first card to the last chip. */
export interface HandTable {
  readonly seats: readonly VindleSeat[];
  seatOf(uid: number): VindleSeat | undefined;
  /** Seconds that a player has before he opens, takes or calls, and to throw a card after taking one. */
  turnTime(phase: Turn['phase']): number;
  /** Somebody else is on turn, or nobody. */
  followHand(): void;
  /** So many of the own player's chips are still to be seen coming or going. */
  expectChips(chips: number): void;
  /** What somebody has won or paid, and what he owns since then. */
  showPayment(seat: VindleSeat, chips: number, userChips: number): void;
  /** Over a chair whose player has gone. */
  floatChips(seat: VindleSeat, chips: number): void;
  /** Something heavy has come down. */
  shake(): void;
  /** Everything has been shown. */
  closeHand(record: GameOverRecord): void;
}
