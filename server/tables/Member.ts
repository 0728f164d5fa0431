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
  /** `inHand` is the part of `won` that the running hand may still change. */
  private visit?: { since: number; won: number; inHand: number; hands: number };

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
    this.visit ??= { since: now, won: 0, inHand: 0, hands: 0 };
  }

  countHand(): void {
    if (!this.visit) return;
    this.visit.hands++;
    this.visit.inHand = 0;
  }

  /** Chips that come from elsewhere meanwhile, bought or out of the safe, aren't won. */
  countChips(chips: number): void {
    if (!this.visit) return;
    this.visit.won += chips;
    this.visit.inHand += chips;
  }

  /**
   * What his time here brought; nothing when he only looked on. A hand that goes on without him is a visit of its own,
   * which ends with it.
   */
  endVisit(now: number, handGoesOn: boolean): TableVisit | undefined {
    const { visit } = this;
    if (!visit) return undefined;
    const { since, won, hands } = visit;
    const inHand = handGoesOn ? visit.inHand : 0;
    this.visit = handGoesOn ? { since: now, won: inHand, inHand, hands: 0 } : undefined;
    if (!hands && won === inHand) return undefined;
    return { winChips: won - inHand, playCount: hands, playTime: Math.round((now - since) / 1000) };
  }
}
