import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import { KorrinBetType } from '../../../src/protocol/games/korrinCodes';
import { doubleSixSet, type Tile } from '../../../src/shared/domino';
import { shuffled } from '../../../src/shared/random';
import type { SharedPot } from '../../rules/BettingHand';
import { type HandPlayer, KorrinHand } from '../../rules/korrin/KorrinHand';
import { korrinBotBet } from '../../rules/korrin/korrinBotBet';
import { BettingRound, GRACE, type Participant, type Result, type RoundTable } from '../betting/BettingRound';
import type { Seat } from '../Member';
import { arrangeGroupOf, chipsOf, dealtTo, gameOverOf, playedHand, turnOf } from './handRecords';

/** Seconds a player has for his turn and for arranging his tiles, as his client shows them. */
export const SPEAK_TIME = 12;
export const CARD_COUNT_DOWN = 10;

/** Seconds the clients take to show something before the next thing may happen. */
const SHOWN = {
  blinds: 2,
  tile: 0.1,
  lastTile: 0.7,
  pots: 1.5,
  arranging: 0.3,
  result: 3,
  potPaid: 2.5,
  breath: 1,
};

export interface KorrinParticipant extends Participant<HandPlayer> {
  hasConfirmed: boolean;
}

/** One hand of Korrin: bets on three tiles, bets on four, and time to arrange them. */
export class KorrinRound extends BettingRound<KorrinParticipant, KorrinHand> {
  isArranging = false;
  private hasFourTiles = false;
  /** To whom the running time was given anew. */
  private readonly renewed = new Set<KorrinParticipant>();

  /** `seats` in playing order, the banker first. */
  constructor(table: RoundTable, seats: readonly Seat[], blind: number) {
    const hand = new KorrinHand(seats, blind, shuffled(doubleSixSet, table.world.random));
    const participants = hand.players.map((player, i) => ({ seat: seats[i]!, player, hasConfirmed: false }));
    super(table, hand, participants, SPEAK_TIME);
  }

  get bankerSeatId(): number {
    return this.participants[0]!.seat.seatId;
  }

  start(handId: string): void {
    const { blind } = this.hand;
    for (const participant of this.participants) this.moveChips(participant, -blind);
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_GAME_START, (receiver) => ({
      handId,
      bankerSeatId: this.bankerSeatId,
      blind,
      leftCardCount: this.hand.tilesLeft,
      startCardCount: 3,
      pot: this.hand.total,
      players: this.participants.map((participant) => dealtTo(participant, receiver)),
      arrangeGroup: arrangeGroupOf(this.playing(receiver)),
    }));
    this.next(SHOWN.blinds + this.dealTime(3), () => this.openBetting());
  }

  /** A check, call or raise. */
  bet(uid: number, betType: number, chips: number): boolean {
    if (betType === KorrinBetType.CHECK) return this.check(uid);
    if (betType === KorrinBetType.CALL) return this.call(uid);
    return betType === KorrinBetType.RAISE ? this.raise(uid, chips) : this.refuse(uid);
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

  /** His client has just begun to show him his full time, which he gets, but only once a turn. */
  restartTime(uid: number): void {
    const participant = this.playing(uid);
    if (!participant || this.renewed.has(participant)) return;
    const isAsked = participant === this.speaker;
    const isBusy = this.isArranging && !participant.hasConfirmed;
    if (isAsked) this.awaitAnswer(participant);
    if (isBusy) this.awaitArranging();
    if (isAsked || isBusy) this.renewed.add(participant);
  }

  protected override nextTurn(): void {
    this.renewed.clear();
    super.nextTurn();
  }

  protected askSpeaker(speaker: KorrinParticipant): void {
    const { seatId, account } = speaker.seat;
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_SPEAK, { uid: account.uid, seatId, ...turnOf(this, speaker) });
  }

  protected tellBet(speaker: KorrinParticipant, chips: number, toCall: number): void {
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_RAISE, {
      ...chipsOf(speaker.seat),
      betType: chips === 0 ? KorrinBetType.CHECK : chips === toCall ? KorrinBetType.CALL : KorrinBetType.RAISE,
      betChips: chips,
      potChips: this.hand.total,
    });
  }

  protected tellFold(participant: KorrinParticipant): void {
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_FOLD, chipsOf(participant.seat));
  }

  protected tellPots(): void {
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_POT, {
      pot: this.hand.total,
      pots: this.collected.map((pot) => ({ potChips: pot.chips })),
    });
  }

  protected tellResults(results: readonly Result<KorrinParticipant>[], pots: readonly SharedPot[]): void {
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_GAME_OVER, gameOverOf(results, pots));
  }

  protected botBet({ player }: KorrinParticipant, boldness: number): number | undefined {
    return korrinBotBet(this.hand, player, boldness, this.table.world.random);
  }

  protected readonly playedHand = playedHand;

  protected showTime(potCount: number): number {
    return SHOWN.result + SHOWN.potPaid * potCount + SHOWN.breath;
  }

  protected goOn(): void {
    this.next(SHOWN.pots, () => (this.hasFourTiles ? this.startArranging() : this.dealFourthTile()));
  }

  protected override afterLeaving(): void {
    if (this.isArranging) this.endWhenAllConfirmed();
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
    this.renewed.clear();
    this.awaitArranging();
  }

  /** Everybody who isn't done sees the same time. */
  private awaitArranging(): void {
    const busy = this.live.filter(({ hasConfirmed }) => !hasConfirmed);
    this.table.broadcast(KorrinProtocol.EVT_BROADCAST_ARRANGE_COUNT_DOWM, {
      players: busy.map(({ seat }) => ({ uid: seat.account.uid, seatId: seat.seatId })),
    });
    this.next(SHOWN.arranging + CARD_COUNT_DOWN + GRACE, () => this.endArranging());
    for (const { seat } of busy) {
      if (seat.account.isBot) this.also(this.pause(2, 5), () => this.confirm(seat.account.uid));
    }
  }

  /** Who hasn't confirmed by then isn't held to how his tiles happen to lie. */
  private endArranging(): void {
    for (const { player, hasConfirmed } of this.live) if (!hasConfirmed) this.hand.arrangeBest(player);
    this.end();
  }

  private endWhenAllConfirmed(): void {
    if (this.live.every(({ hasConfirmed }) => hasConfirmed)) this.end();
  }

  private dealTime(tilesEach: number): number {
    return SHOWN.tile * tilesEach * this.hand.live.length + SHOWN.lastTile;
  }
}
