import type { Packet } from '../../../src/protocol/packet';
import type { TimerId } from '../../../src/shared/clock';
import type { Account, PlayedHand, World } from '../../contract';
import type { BettingHand, Bettor, SharedPot, TurnOptions } from '../../rules/BettingHand';
import { isBigCall } from '../../rules/botBet';
import type { Pot } from '../../rules/pots';
import type { Attendance } from '../Attendance';
import { expFor, type Seat } from '../Member';

/** Grace in seconds: on a slow line a turn is seen late, and an answer given in time still has its way to go. */
export const GRACE = 1.5;

/** How many seconds a bot takes for his turn, and how many more when it is about half his chips. */
const BOT_THINKS = [0.8, 2.4] as const;
const BOT_HESITATES = 1;

export interface Participant<Player extends Bettor = Bettor> {
  seat: Seat;
  player: Player;
}

export interface Result<P extends Participant = Participant> {
  participant: P;
  /** Where he sits now: who has left in the middle of the hand may have taken another chair, with other chips. */
  seat: Seat;
  won: number;
  exp: number;
}

/** The table around a round. */
export interface RoundTable {
  readonly world: Pick<World, 'clock' | 'random' | 'accounts'>;
  readonly attendance: Pick<Attendance, 'turnTime' | 'letPass'>;
  /** Sends to everybody at the table; a function gives each receiver his own record. */
  broadcast<T extends object>(packet: Packet<unknown, T>, record: T | ((receiver: number) => T)): void;
  /** What is won and lost here. */
  moveChips(uid: number, chips: number): void;
  /** What this hand has been for somebody, with the experience for it. */
  noteHand(uid: number, exp: number, hand: Omit<PlayedHand, 'gameType'>): void;
  currentSeat(uid: number): Seat | undefined;
  /** The next hand may begin after so many seconds. */
  roundOver(pause: number): void;
}

/**
 * Plays one hand of a betting game at a table: asks each speaker, keeps his time, plays for those who can't, and pays
 * the pots out. A game says it in its own packets and deals between the rounds of bets.
 */
export abstract class BettingRound<
  P extends Participant = Participant,
  Hand extends BettingHand<P['player']> = BettingHand<P['player']>,
> {
  /** The pots in the middle of the table; the bets since then still lie before the seats. */
  collected: Pot[];
  /** When the speaker's time began. */
  private askedAt = 0;
  private timers: TimerId[] = [];

  constructor(
    protected readonly table: RoundTable,
    readonly hand: Hand,
    readonly participants: readonly P[],
    /** Seconds for a turn, as the clients show them. */
    private readonly speakTime: number,
  ) {
    this.collected = hand.pots;
  }

  // ---- what a game brings ----

  abstract start(handId: string): void;
  protected abstract askSpeaker(speaker: P): void;
  /** `toCall` is what a call would have cost. */
  protected abstract tellBet(speaker: P, chips: number, toCall: number): void;
  protected abstract tellFold(participant: P): void;
  protected abstract tellPots(): void;
  protected abstract tellResults(results: readonly Result<P>[], pots: readonly SharedPot[]): void;
  /** The bets are in and two or more are left. */
  protected abstract goOn(hadBets: boolean): void;
  /** Somebody went who wasn't on turn. */
  protected afterLeaving(): void {}
  /** What a bot puts in; nothing folds. */
  protected abstract botBet(bot: P, boldness: number): number | undefined;
  protected abstract playedHand(participant: P, won: number): Omit<PlayedHand, 'gameType'>;
  /** Seconds in which the clients show how the hand ended. */
  protected abstract showTime(potCount: number): number;

  // ---- facts ----

  /** Whose turn it is. */
  get speaker(): P | undefined {
    return this.participants.find(({ player }) => player === this.hand.speaker);
  }

  /** Who hasn't folded. */
  get live(): P[] {
    return this.participants.filter(({ player }) => !player.hasFolded);
  }

  playing(uid: number): P | undefined {
    return this.live.find(({ seat }) => seat.account.uid === uid);
  }

  /** Seconds that the speaker still has. */
  get leftTime(): number {
    return this.speaker ? Math.max(1, Math.round(this.speakTime - this.spentTime)) : 0;
  }

  private get spentTime(): number {
    return (this.table.world.clock.now() - this.askedAt) / 1000;
  }

  // ---- what players do ----

  check(uid: number): boolean {
    return this.act(uid, ({ canCheck }) => (canCheck ? 0 : undefined));
  }

  call(uid: number): boolean {
    return this.act(uid, ({ toCall }) => toCall);
  }

  raise(uid: number, chips: number): boolean {
    return this.act(uid, () => chips);
  }

  /** He wants something that there isn't. */
  protected refuse(uid: number): boolean {
    return this.act(uid, () => undefined);
  }

  fold(uid: number): boolean {
    const { speaker } = this;
    if (speaker?.seat.account.uid !== uid) return false;
    this.takeOut(speaker);
    return true;
  }

  /** He leaves his seat, on his turn or not. */
  dropOut(seat: Seat): void {
    const participant = this.participants.find((other) => other.seat === seat);
    if (participant && !participant.player.hasFolded) this.takeOut(participant);
  }

  /** Another plays for him now, or he himself again. */
  renewTurn(seat: Seat): void {
    const { speaker } = this;
    if (speaker?.seat !== seat) return;
    this.limitToPurse(speaker);
    this.keepTime(speaker);
  }

  /** A refused bet asks the speaker again, whose buttons are gone; his time runs on. */
  private act(uid: number, choose: (options: TurnOptions) => number | undefined): boolean {
    const { speaker } = this;
    if (speaker?.seat.account.uid !== uid) return false;
    this.limitToPurse(speaker);
    const chips = choose(this.hand.optionsOf(speaker.player));
    const isTaken = chips !== undefined && this.putIn(speaker, chips);
    if (!isTaken) this.askSpeaker(speaker);
    return isTaken;
  }

  // ---- turns ----

  /** Asks for bets, beginning with whoever comes after `last`. */
  protected openBetting(last?: P['player']): void {
    for (const participant of this.live) this.limitToPurse(participant);
    this.hand.openBetting(last);
    this.nextTurn();
  }

  protected nextTurn(): void {
    const { speaker } = this;
    if (!speaker) {
      this.closeBetting();
      return;
    }
    this.limitToPurse(speaker);
    this.askSpeaker(speaker);
    this.awaitAnswer(speaker);
  }

  protected awaitAnswer(speaker: P): void {
    this.askedAt = this.table.world.clock.now();
    if (speaker.seat.account.isBot) this.next(this.thinkingTime(speaker), () => this.playBot(speaker));
    else this.keepTime(speaker);
  }

  private thinkingTime({ player }: P): number {
    return this.pause(...BOT_THINKS) + (isBigCall(this.hand.optionsOf(player), player) ? BOT_HESITATES : 0);
  }

  private keepTime(speaker: P): void {
    const { attendance } = this.table;
    this.next(attendance.turnTime(speaker.seat, this.speakTime + GRACE - this.spentTime), () => {
      attendance.letPass(speaker.seat);
      this.playFor(speaker);
    });
  }

  private putIn(speaker: P, chips: number): boolean {
    const { toCall } = this.hand.optionsOf(speaker.player);
    if (!this.hand.bet(chips)) return false;
    this.moveChips(speaker, -chips);
    this.tellBet(speaker, chips, toCall);
    this.nextTurn();
    return true;
  }

  private playBot(bot: P): void {
    const chips = this.botBet(bot, boldnessOf(bot.seat.account));
    if (chips === undefined) this.takeOut(bot);
    else this.putIn(bot, chips);
  }

  /** Stays in the hand as long as it costs nothing. */
  private playFor(speaker: P): void {
    if (this.hand.optionsOf(speaker.player).canCheck) this.putIn(speaker, 0);
    else this.takeOut(speaker);
  }

  private takeOut(participant: P): void {
    const wasSpeaking = participant === this.speaker;
    this.hand.fold(participant.player);
    this.tellFold(participant);
    if (this.hand.live.length === 1) this.closeBetting();
    else if (wasSpeaking) this.nextTurn();
    else this.afterLeaving();
  }

  private closeBetting(): void {
    const hadBets = this.hand.players.some(({ bet }) => bet > 0);
    this.collected = this.hand.pots;
    this.hand.collectBets();
    this.tellPots();
    if (this.hand.live.length === 1) this.end();
    else this.goOn(hadBets);
  }

  // ---- the end ----

  protected end(): void {
    const pots = this.hand.sharePots();
    const results = this.participants.map((participant) => {
      const won = wonBy(participant, pots);
      this.moveChips(participant, won);
      const seat = this.table.currentSeat(participant.seat.account.uid) ?? participant.seat;
      return { participant, seat, won, exp: expFor(won > 0) };
    });
    this.stop();
    this.tellResults(results, pots);
    for (const { participant, won, exp } of results)
      this.table.noteHand(participant.seat.account.uid, exp, this.playedHand(participant, won));
    this.table.roundOver(this.showTime(pots.length));
  }

  // ---- chips and time ----

  /** The chips have left the seat for the hand, or come back from it. */
  protected moveChips({ seat, player }: P, chips: number): void {
    this.table.moveChips(seat.account.uid, chips);
    seat.chips = player.chips;
  }

  /** Chips spent elsewhere meanwhile are gone from the seat too. */
  private limitToPurse({ seat, player }: P): void {
    player.chips = Math.min(player.chips, seat.account.chips);
    seat.chips = player.chips;
  }

  protected pause(shortest: number, longest: number): number {
    return shortest + this.table.world.random() * (longest - shortest);
  }

  /** Whatever the hand was waiting for, this comes next. */
  protected next(seconds: number, run: () => void): void {
    this.stop();
    this.also(seconds, run);
  }

  protected also(seconds: number, run: () => void): void {
    this.timers.push(this.table.world.clock.after(seconds * 1000, run));
  }

  private stop(): void {
    for (const timer of this.timers) this.table.world.clock.clear(timer);
    this.timers = [];
  }
}

function wonBy({ seat }: Participant, pots: readonly SharedPot[]): number {
  const shares = pots.flatMap((pot) => pot.winners).filter((winner) => winner.seatId === seat.seatId);
  return shares.reduce((sum, share) => sum + share.chips, 0);
}

/** Every bot keeps its character, from careful (0) to bold (1). */
function boldnessOf(bot: Account): number {
  return (bot.uid * 0.618034) % 1;
}
