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

/** Somebody at a table, seated or looking on. Without a link he has lost his connection, or is a bot. */
export class Member {
  seat?: Seat;
  /** Wants a chair as soon as one is free. */
  isWaiting = false;
  /** Why he is going to leave the seat, or the table, when the running hand is over. */
  goesAfterHand?: { reason: number; leavesTable: boolean };
  /** When his last request for a snapshot arrived: his clock is set by it. */
  askedAt = 0;
  playCount = 0;
  /** His result has been told. */
  isVisitOver = false;
  readonly chipsAtArrival: number;

  constructor(
    readonly account: Account,
    public link: BackendLink | undefined,
    readonly arrivedAt: number,
  ) {
    this.chipsAtArrival = account.chips;
  }

  get uid(): number {
    return this.account.uid;
  }
}
