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
  /** When he last played himself, or sat down to it. */
  playedAt: number;
}

/** Experience for a hand, at every table. */
export const expFor = (hasWon: boolean): number => (hasWon ? 3 : 1);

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
  /** What his last hand has taught him, until he is told. */
  exp = 0;
  /** Runs while his connection is lost: in the end the others stop waiting for him. */
  patience?: TimerId;
  /** When his connection was lost, while it is. */
  lostAt = 0;
  /** He has lost his chair with his connection: what his app asks for when it is back isn't his wish any more. */
  mustStand = false;
  private saidAt: number[] = [];
  /** `inHand` is the part of `won` that the running hand may still change. */
  private visit?: { since: number; won: number; inHand: number; hands: number };
  /** The visit that he ended in the middle of a hand: what this hand brings belongs to it, unless he is back before. */
  private unfinished?: TableVisit;

  constructor(
    readonly account: Account,
    public link: BackendLink | undefined,
  ) {}

  get uid(): number {
    return this.account.uid;
  }

  /** He is no longer at the table; only his hand, or how it has ended, still keeps his chair. */
  get hasLeft(): boolean {
    return this.goesAfterHand?.leavesTable ?? false;
  }

  /** Whether he may say something now; what comes faster than any person talks is dropped. */
  maySpeak(now: number): boolean {
    this.saidAt = this.saidAt.filter((at) => now - at < FASTEST_TALK.within);
    if (this.saidAt.length >= FASTEST_TALK.messages) return false;
    this.saidAt.push(now);
    return true;
  }

  /** Whether he is told what happens at the table. */
  get isHere(): boolean {
    return this.account.isBot || this.link !== undefined;
  }

  /** Nothing new for who is here already. */
  arrive(now: number): void {
    this.visit ??= { since: now, won: 0, inHand: 0, hands: 0 };
    this.unfinished = undefined;
    this.lostAt = now;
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

  /** What his time here brought. When a hand goes on without him, that grows once more with its end. */
  endVisit(now: number, handGoesOn: boolean): TableVisit | undefined {
    const { visit, unfinished } = this;
    if (!visit) return undefined;
    const { since, won, hands } = visit;
    const inHand = handGoesOn ? visit.inHand : 0;
    this.visit = handGoesOn ? { since: now, won: inHand, inHand, hands: 0 } : undefined;
    if (unfinished) {
      unfinished.winChips += won;
      unfinished.playCount += hands;
      return undefined;
    }
    const ended = { winChips: won - inHand, playCount: hands, playTime: Math.round((now - since) / 1000) };
    if (handGoesOn) this.unfinished = ended;
    return ended;
  }
}
