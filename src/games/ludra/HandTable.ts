import type { TableHand } from '../../table/TableHand';
import type { GameOverRecord } from './LudraBeanEvent';
import type { LudraSeat } from './LudraSeat';

/** What a hand needs of the table it is played at. */
export interface HandTable {
  readonly hand: TableHand;
  readonly seats: readonly LudraSeat[];
  /** Passes are counted there, and multiply the stake. */
  readonly isDoubleRoom: boolean;
  /** Seconds. */
  readonly turnTime: number;
  seatOf(uid: number): LudraSeat | undefined;
  /** Light and windows follow whose turn it is. */
  followHand(): void;
  /** What somebody owned when that was told; the own player may have got or spent some since. */
  showChips(seat: LudraSeat | undefined, chips: number): void;
  /** So many of the own player's chips are still flying to him. */
  expectChips(chips: number): void;
  /** Everything has been shown. */
  closeHand(record: GameOverRecord): void;
}
