import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import { KorrinBetType } from '../../../src/protocol/games/korrinCodes';
import type { Packet } from '../../../src/protocol/packet';
import type { TimerId } from '../../../src/shared/clock';
import { doubleSixSet, type Tile } from '../../../src/shared/domino';
import { shuffled } from '../../../src/shared/random';
import type { Account, World } from '../../contract';
import type { SharedPot } from '../../rules/BettingHand';
import { botBet } from '../../rules/korrin/botBet';
import { type HandPlayer, KorrinHand } from '../../rules/korrin/KorrinHand';
import type { Pot } from '../../rules/pots';
import type { Seat } from '../Member';
import { arrangeGroupOf, chipsOf, dealtTo, gameOverOf, playedHand } from './handRecords';

/** Seconds a player has for his turn and for arranging his tiles, as his client shows them. */
export const SPEAK_TIME = 12;
export const CARD_COUNT_DOWN = 10;

/** Seconds the clients take to show something before the next thing may happen. */
const SHOWN = {
  blinds: 2,
  tile: 0.1,
  lastTile: 0.7,
  pots: 1.5,
  /** Grace for the way of an answer that was given in time. */
  answer: 0.5,
  arranging: 0.3,
};

/** Experience for a hand. */
const EXP = { winner: 3, player: 1 };

export interface Participant {
  seat: Seat;
  player: HandPlayer;
  hasConfirmed: boolean;
}

/** The table around a round. */
export interface RoundTable {
  readonly world: Pick<World, 'clock' | 'random' | 'accounts'>;
  /** Sends to everybody at the table; a function gives each receiver his own record. */
  broadcast<T extends object>(packet: Packet<unknown, T>, record: T | ((receiver: number) => T)): void;
  /** A player let his time run out. */
  missedTurn(seat: Seat): void;
  roundOver(potCount: number): void;
}

/** Plays one hand at a table: tells everybody what happens, keeps the time and plays for those who can't. */
export class KorrinRound {
  readonly hand: KorrinHand;
  readonly participants: Participant[];
  /** The pots in the middle of the table; the bets since then still lie before the seats. */
  collected: Pot[];
  isArranging = false;
  private hasFourTiles = false;
  private hasMoreTime = false;
  private timers: TimerId[] = [];

  /** `seats` in playing order, the banker first. */
  constructor(
    private readonly table: RoundTable,
    seats: readonly Seat[],
    private readonly blind: number,
  ) {
    this.hand = new KorrinHand(seats, blind, shuffled(doubleSixSet, table.world.random));
    this.participants = this.hand.players.map((player, i) => ({ seat: seats[i]!, player, hasConfirmed: false }));
    this.collected = this.hand.pots;
  }

  get bankerSeatId(): number {
    return this.participants[0]!.seat.seatId;
  }

  /** Whose turn it is. */
  get speaker(): Participant | undefined {
    return this.participants.find(({ player }) => player === this.hand.speaker);
  }

  /** Who hasn't folded. */
  get live(): Participant[] {
    return this.participants.filter(({ player }) => !player.hasFolded);
  }

  playing(uid: number): Participant | undefined {
    return this.live.find(({ seat }) => seat.account.uid === uid);
  }

  start(handId: string): void {
    for (const participant of this.participants) this.moveChips(participant, -this.blind);
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_GAME_START, (receiver) => ({
      handId,
      bankerSeatId: this.bankerSeatId,
      blind: this.blind,
      leftCardCount: this.hand.tilesLeft,
      startCardCount: 3,
      pot: this.hand.total,
      players: this.participants.map((participant) => dealtTo(participant, receiver)),
      arrangeGroup: arrangeGroupOf(this.playing(receiver)),
    }));
    this.next(SHOWN.blinds + this.dealTime(3), () => this.openBetting());
  }

  /** A check, call or raise. A refused one asks the speaker again, whose buttons are gone; his time runs on. */
  bet(uid: number, betType: number, chips: number): boolean {
    const speaker = this.speaker;
    if (speaker?.seat.account.uid !== uid) return false;
    this.limitToPurse(speaker);
    const { toCall } = this.hand.optionsOf(speaker.player);
    const isAllowed = betType !== KorrinBetType.CHECK || toCall === 0;
    const isTaken = isAllowed && this.putIn(speaker, betType === KorrinBetType.RAISE ? chips : toCall);
    if (!isTaken) this.askSpeaker(speaker);
    return isTaken;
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

  arrange(uid: number, cards: readonly Tile[]): void {
    const participant = this.playing(uid);
    if (participant && !participant.hasConfirmed) this.hand.arrange(participant.player, cards);
  }

  confirm(uid: number): boolean {
    const participant = this.playing(uid);
    if (!this.isArranging || !participant || participant.hasConfirmed) return false;
    participant.hasConfirmed = true;
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_CONFIRM_ARRANGE_CARD, { uid, seatId: participant.seat.seatId });
    this.endWhenAllConfirmed();
    return true;
  }

  /** He plays himself again: on his turn he is asked anew. */
  takeBack(seat: Seat): void {
    if (this.speaker?.seat === seat) this.nextTurn();
  }

  /** His client has just begun to show him his full time, which he gets, but only once a turn. */
  restartTime(uid: number): void {
    const { speaker } = this;
    if (speaker?.seat.account.uid !== uid || this.hasMoreTime) return;
    this.hasMoreTime = true;
    this.awaitAnswer(speaker);
  }

  private openBetting(): void {
    for (const participant of this.live) this.limitToPurse(participant);
    this.hand.openBetting();
    this.nextTurn();
  }

  private nextTurn(): void {
    const { speaker } = this;
    if (!speaker) {
      this.closeBetting();
      return;
    }
    this.hasMoreTime = false;
    this.limitToPurse(speaker);
    this.askSpeaker(speaker);
    this.awaitAnswer(speaker);
  }

  private awaitAnswer(speaker: Participant): void {
    const { account, isTrusted } = speaker.seat;
    if (account.isBot) this.next(this.pause(1, 3), () => this.playBot(speaker));
    else this.next(isTrusted ? 1 : SPEAK_TIME + SHOWN.answer, () => this.missTurn(speaker));
  }

  private askSpeaker({ seat, player }: Participant): void {
    const { minBet, maxBet, canCheck, canCall } = this.hand.optionsOf(player);
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_SPEAK, {
      uid: seat.account.uid,
      seatId: seat.seatId,
      maxBet,
      minBet,
      canCheck: Number(canCheck),
      canCall: Number(canCall),
    });
  }

  private putIn(speaker: Participant, chips: number): boolean {
    const { toCall } = this.hand.optionsOf(speaker.player);
    if (!this.hand.bet(chips)) return false;
    this.moveChips(speaker, -chips);
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_RAISE, {
      ...chipsOf(speaker),
      betType: chips === 0 ? KorrinBetType.CHECK : chips === toCall ? KorrinBetType.CALL : KorrinBetType.RAISE,
      betChips: chips,
      potChips: this.hand.total,
    });
    this.nextTurn();
    return true;
  }

  private playBot(speaker: Participant): void {
    const { random } = this.table.world;
    const chips = botBet(this.hand, speaker.player, boldnessOf(speaker.seat.account), random);
    if (chips === undefined) this.takeOut(speaker);
    else this.putIn(speaker, chips);
  }

  private missTurn(speaker: Participant): void {
    this.table.missedTurn(speaker.seat);
    // Who was sent away for it has folded already.
    if (this.speaker === speaker) this.playFor(speaker);
  }

  /** Stays in the hand as long as it costs nothing. */
  private playFor(speaker: Participant): void {
    if (this.hand.optionsOf(speaker.player).canCheck) this.putIn(speaker, 0);
    else this.takeOut(speaker);
  }

  private takeOut(participant: Participant): void {
    const wasSpeaking = participant === this.speaker;
    this.hand.fold(participant.player);
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_FOLD, chipsOf(participant));
    if (this.hand.live.length === 1) this.closeBetting();
    else if (wasSpeaking) this.nextTurn();
    else if (this.isArranging) this.endWhenAllConfirmed();
  }

  private closeBetting(): void {
    this.collected = this.hand.pots;
    this.hand.collectBets();
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_POT, {
      pot: this.hand.total,
      pots: this.collected.map((pot) => ({ potChips: pot.chips })),
    });
    if (this.hand.live.length === 1) this.end();
    else this.next(SHOWN.pots, () => (this.hasFourTiles ? this.startArranging() : this.dealFourthTile()));
  }

  private dealFourthTile(): void {
    this.hasFourTiles = true;
    const dealt = this.hand.dealFourthTile();
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_DEAL, (receiver) => ({
      leftCardCount: this.hand.tilesLeft,
      players: this.live.map((participant) => ({
        ...dealtTo(participant, receiver),
        oneCard: dealt.get(participant.player),
      })),
      arrangeGroup: arrangeGroupOf(this.playing(receiver)),
    }));
    this.next(this.dealTime(1), () => this.openBetting());
  }

  private startArranging(): void {
    this.isArranging = true;
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_ARRANGE_COUNT_DOWM, {
      players: this.live.map(({ seat }) => ({ uid: seat.account.uid, seatId: seat.seatId })),
    });
    this.next(CARD_COUNT_DOWN + SHOWN.arranging, () => this.end());
    for (const { seat } of this.live) {
      this.also(this.pause(2, 5), () => {
        if (seat.account.isBot || seat.isTrusted) this.confirm(seat.account.uid);
      });
    }
  }

  private endWhenAllConfirmed(): void {
    if (this.live.every(({ hasConfirmed }) => hasConfirmed)) this.end();
  }

  private end(): void {
    const pots = this.hand.sharePots();
    const results = this.participants.map((participant) => {
      const won = wonBy(participant, pots);
      this.moveChips(participant, won);
      return { participant, won, exp: won > 0 ? EXP.winner : EXP.player };
    });
    this.stop();
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_GAME_OVER, gameOverOf(results, pots));
    const { accounts } = this.table.world;
    for (const { participant, won, exp } of results) {
      const { uid } = participant.seat.account;
      accounts.addExp(uid, exp);
      accounts.noteHand(uid, playedHand(participant, won));
    }
    this.table.roundOver(pots.length);
  }

  /** The chips have left the seat for the hand, or come back from it. */
  private moveChips({ seat, player }: Participant, chips: number): void {
    this.table.world.accounts.addChips(seat.account.uid, chips, { silent: true });
    seat.chips = player.chips;
  }

  /** Chips spent elsewhere meanwhile are gone from the seat too. */
  private limitToPurse({ seat, player }: Participant): void {
    player.chips = Math.min(player.chips, seat.account.chips);
    seat.chips = player.chips;
  }

  private dealTime(tilesEach: number): number {
    return SHOWN.tile * tilesEach * this.hand.live.length + SHOWN.lastTile;
  }

  private pause(shortest: number, longest: number): number {
    return shortest + this.table.world.random() * (longest - shortest);
  }

  /** Whatever the hand was waiting for, this comes next. */
  private next(seconds: number, run: () => void): void {
    this.stop();
    this.also(seconds, run);
  }

  private also(seconds: number, run: () => void): void {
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
