import type { TimerId } from '../../src/shared/clock';
import type { Account, BackendLink } from '../contract';

/** A chair at the table with somebody on it. */
export interface Seat {
  readonly seatId: number;
  readonly account: Account;
  /** What he plays with here; part of his purse. */
  chips: number;
  /** The server plays for him. */
  isTrusted: boolean;
  /** Turns in a row that he let pass. */
  missedTurns: number;
}

/** What a player did here from his arrival on; told to him in the lobby. */
export interface Visit {
  readonly since: number;
  readonly chipsAtArrival: number;
  hands: number;
}

/** Somebody at a table, seated or looking on. Without a link he has lost his connection, or is a bot. */
export class Member {
  seat?: Seat;
  /** Wants a chair as soon as one is free. */
  isWaiting = false;
  /** Why he is going to leave the seat, or the table, when the running hand is over. */
  goesAfterHand?: { reason: number; leavesTable: boolean };
  /** When his last request for a snapshot arrived: his clock is set by it. */
  askedAt = 0;
  /** Runs while his connection is lost: in the end the others stop waiting for him. */
  patience?: TimerId;
  visit?: Visit;

  constructor(
    readonly account: Account,
    public link: BackendLink | undefined,
  ) {}

  get uid(): number {
    return this.account.uid;
  }
}
