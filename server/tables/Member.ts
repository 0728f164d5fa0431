import type { TimerId } from '../../src/shared/clock';
import type { Account, BackendLink, TableVisit } from '../contract';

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

/** Nobody taps out more messages than these within so many milliseconds. */
const FASTEST_TALK = { messages: 10, within: 10_000 };

/** Somebody at a table, seated or looking on. Without a link he has lost his connection, or is a bot. */
export class Member {
  seat?: Seat;
  /** Wants a chair as soon as one is free. */
  isWaiting = false;
  /** His seat is filled up from his purse when it has lost its chips. */
  refillsSeat = true;
  /** Why he is going to leave the seat, or the table, when the running hand is over. */
  goesAfterHand?: { reason: number; leavesTable: boolean };
  /** When his last request for a snapshot arrived: his clock is set by it. */
  askedAt = 0;
  /** Runs while his connection is lost: in the end the others stop waiting for him. */
  patience?: TimerId;
  private saidAt: number[] = [];
  private visit?: { since: number; won: number; hands: number };

  constructor(
    readonly account: Account,
    public link: BackendLink | undefined,
  ) {}

  get uid(): number {
    return this.account.uid;
  }

  /** Whether he may say something now; what comes faster than any person talks is dropped. */
  maySpeak(now: number): boolean {
    this.saidAt = this.saidAt.filter((at) => now - at < FASTEST_TALK.within);
    if (this.saidAt.length >= FASTEST_TALK.messages) return false;
    this.saidAt.push(now);
    return true;
  }

  /** Nothing new for who is here already. */
  arrive(now: number): void {
    this.visit ??= { since: now, won: 0, hands: 0 };
  }

  countHand(): void {
    if (this.visit) this.visit.hands++;
  }

  /** Chips that come from elsewhere meanwhile, bought or out of the safe, aren't won. */
  countChips(chips: number): void {
    if (this.visit) this.visit.won += chips;
  }

  /** What his time here brought; nothing when he only looked on. */
  endVisit(now: number): TableVisit | undefined {
    const { visit } = this;
    this.visit = undefined;
    if (!visit?.hands) return undefined;
    return {
      winChips: visit.won,
      playCount: visit.hands,
      playTime: Math.round((now - visit.since) / 1000),
    };
  }
}
