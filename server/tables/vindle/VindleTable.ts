import type { Packet } from '../../../src/protocol';
import { ErrorCode } from '../../../src/protocol/errorCode';
import { tableTypes } from '../../../src/protocol/gameFacts';
import { VindleProtocol as P } from '../../../src/protocol/games/vindle';
import { VindlePlayerStatus, VindleRoomDef } from '../../../src/protocol/games/vindleCodes';
import { type Card, cardDeck, cardText } from '../../../src/shared/cards';
import { randomInt, shuffled } from '../../../src/shared/random';
import { multiSetsOf, suggestOf, taemOf, VINDLE_HAND } from '../../../src/shared/vindle';
import type { World } from '../../contract';
import { botChoice, botThrow, type VindleChoice } from '../../rules/vindle/botMove';
import { CALL_PRICE, debtsOf } from '../../rules/vindle/settlement';
import { type VindleEnd, VindleHand, type VindlePlayer } from '../../rules/vindle/VindleHand';
import { expFor, type Member, type Seat } from '../Member';
import { type Participant, PurseTable } from '../PurseTable';
import type { TableOptions } from '../TableCompany';

const { TableType, gameoverType: Ending } = VindleRoomDef;

/** Seconds to open, take or call, and again to throw after a take. */
const TURN_TIME = 10;

/** Seconds the clients take to show something. */
const SHOWN = {
  /** The banker's mark moves; then every player's cards are dealt. */
  start: 1.2,
  dealEach: 1,
  /** Grace for the way of an answer that was given in time. */
  answer: 0.5,
  result: 15,
  /** Nobody is celebrated for an empty deck. */
  dullResult: 12,
};

/** What a player's calls brought him, or calls against him cost him. */
interface Calls {
  callChips: number;
  callCount: number;
  beCallChips: number;
  beCallCount: number;
}

/** A Vindle table: five chairs, five cards each. The winner leads the next hand. */
export class VindleTable extends PurseTable<typeof P, VindlePlayer, VindleHand> {
  private calls = new Map<Seat, Calls>();
  private turnEndsAt = 0;
  /** The speaker has come back and got his full time again. */
  private isRenewed = false;

  constructor(world: World, options: TableOptions) {
    super(world, P, options);
  }

  // ---- a hand ----

  protected startHand(players: readonly Seat[]): void {
    const seats = this.inPlayingOrder(players);
    const hand = new VindleHand(seats.length, shuffled(cardDeck, this.world.random), this.hasOdds);
    this.hand = hand;
    this.participants = seats.map((seat, i) => ({ seat, player: hand.players[i]! }));
    this.calls = new Map(seats.map((seat) => [seat, noCalls()]));
    this.bankerSeatId = seats[0]!.seatId;
    this.broadcast(P.BROADCAST_GAME_START, (receiver) => ({
      bankerSeatId: this.bankerSeatId,
      blind: this.room.blind,
      pot: 0,
      leftCardCount: hand.cardsLeft,
      players: this.participants.map(({ seat, player }) => ({
        ...chipsOf(seat),
        ...cardsFor(seat, player, receiver),
      })),
      handId: this.nextHandId(),
      odds: hand.odds,
    }));
    this.next(SHOWN.start + SHOWN.dealEach * seats.length, () => this.goOn());
  }

  private goOn(): void {
    if (this.hand!.end) this.finish(this.hand!.end);
    else this.ask();
  }

  private ask(): void {
    const { seat } = this.speaker!;
    this.isOpen = true;
    this.broadcast(P.BROADCAST_SPEAK, { ...placeOf(seat), callCards: this.hand!.callCards });
    this.startTurnTime();
  }

  private startTurnTime(): void {
    this.isRenewed = false;
    this.turnEndsAt = this.world.clock.now() + TURN_TIME * 1000;
    this.awaitMove();
  }

  /** Whether to take a card is a harder question than which one to throw. */
  protected get thinkingTime(): number {
    const longest = this.hand!.hasTaken ? 20 : 26;
    return randomInt(11, longest, this.world.random) / 10;
  }

  private get timeLeft(): number {
    return Math.max(0, this.turnEndsAt - this.world.clock.now()) / 1000;
  }

  protected get answerTime(): number {
    return this.timeLeft + SHOWN.answer;
  }

  protected playFor(seat: Seat): void {
    const hand = this.hand!;
    const { random } = this.world;
    const { isBot } = seat.account;
    if (hand.hasTaken) {
      this.throwCards(isBot ? botThrow(hand, random) : suggestOf(hand.speaker.cards));
      return;
    }
    const choice = isBot ? botChoice(hand, random) : safeChoice(hand);
    if (choice === 'open') this.open();
    else if (choice === 'call') this.throwCards(hand.callCards);
    else this.take();
  }

  private take(): boolean {
    const hand = this.hand!;
    const { seat, player } = this.speaker!;
    const card = hand.take();
    if (card === undefined) return false;
    const { cards } = player;
    this.broadcast(P.BROADCAST_USER_TAKE, (receiver) => ({
      ...placeOf(seat),
      leftCardCount: hand.cardsLeft,
      card: seat.account.uid === receiver ? card : 0,
      cardCount: cards.length,
      cardType: 0,
      taem: taemOf(cards),
      multiSet: multiSetsOf(cards),
      suggest: suggestOf(cards),
      handCards: cards,
    }));
    this.startTurnTime();
    return true;
  }

  /** After a take, or as a call. */
  private throwCards(cards: readonly Card[]): boolean {
    const hand = this.hand!;
    const { seat, player } = this.speaker!;
    const called = this.participantOf(hand.previous)!.seat;
    const isCall = !hand.hasTaken;
    if (!hand.throwCards(cards)) return false;
    this.isOpen = false;
    this.broadcast(P.BROADCAST_DISCARD, {
      ...placeOf(seat),
      cards,
      userCardCount: player.cards.length,
      isCall: Number(isCall),
      cardType: 0,
      taem: taemOf(player.cards),
      odds: hand.odds,
    });
    // A call that ends the hand is paid as what it is: a bomb.
    if (isCall && !hand.end) this.payCall(seat, called, cards.length);
    this.goOn();
    return true;
  }

  private payCall(caller: Seat, called: Seat, cardCount: number): void {
    const punishChips = this.pay(called, caller, this.room.blind * CALL_PRICE * cardCount);
    const won = this.calls.get(caller)!;
    won.callChips += punishChips;
    won.callCount++;
    const lost = this.calls.get(called)!;
    lost.beCallChips -= punishChips;
    lost.beCallCount++;
    this.broadcast(P.BROADCAST_CALL_PUNISH, {
      punishChips,
      callUid: caller.account.uid,
      callSeatId: caller.seatId,
      callUserChips: caller.account.chips,
      beCallUid: called.account.uid,
      beCallSeatId: called.seatId,
      beCallUserChips: called.account.chips,
      odds: this.hand!.odds,
    });
  }

  private open(): boolean {
    const isAllowed = this.hand!.open();
    if (isAllowed) this.finish(this.hand!.end!);
    return isAllowed;
  }

  private finish(end: VindleEnd): void {
    const { type, opener, bomber, winner } = end;
    const pause = type === Ending.VINDLE_ALL_DRAW ? SHOWN.dullResult : SHOWN.result;
    const won = this.settle(end);
    this.isOpen = false;
    this.broadcast(P.BROADCAST_GAMEOVER, {
      openUid: this.participantOf(opener)?.seat.account.uid ?? 0,
      followDrawUid: this.participantOf(bomber)?.seat.account.uid ?? 0,
      gameoverType: type,
      players: this.participants.map(({ seat, player }) => ({
        ...chipsOf(seat),
        cards: player.cards,
        cardType: player.cardType,
        taem: taemOf(player.cards),
        deltaChips: won.get(seat) ?? 0,
        deltaExp: expFor(player === winner),
        ...this.calls.get(seat)!,
      })),
      settleTime: pause - 1,
    });
    for (const participant of this.participants) this.note(participant, won.get(participant.seat) ?? 0, winner);
    this.bankerSeatId = this.participantOf(winner)!.seat.seatId;
    this.endHand(pause);
  }

  /** Answers what everybody has won by it. */
  private settle(end: VindleEnd): Map<Seat, number> {
    const won = new Map<Seat, number>();
    const add = (seat: Seat, chips: number) => won.set(seat, (won.get(seat) ?? 0) + chips);
    for (const { from, to, stakes } of debtsOf(end, this.hand!.players)) {
      const [debtor, creditor] = [this.participantOf(from)!.seat, this.participantOf(to)!.seat];
      const paid = this.pay(debtor, creditor, (this.room.blind * stakes * this.hand!.odds) / 100);
      add(debtor, -paid);
      add(creditor, paid);
    }
    return won;
  }

  private note({ seat, player }: Participant<VindlePlayer>, deltaChips: number, winner: VindlePlayer): void {
    const { callChips, beCallChips } = this.calls.get(seat)!;
    const { cards, cardType, strength } = player;
    const won = deltaChips + callChips + beCallChips;
    this.noteHand(seat.account.uid, expFor(player === winner), {
      hasWon: won > 0,
      won,
      bestHand: cardType ? { strength, text: cardText(cards) } : undefined,
    });
  }

  // ---- players who act, leave and come back ----

  protected hear(member: Member, command: number, body: Uint8Array): void {
    if (command === P.CLI_REQ_TAKE.command) this.act(member, P.SVR_TAKE_FAILED, () => this.take());
    else if (command === P.CLI_REQ_SHOW_CARD.command) this.act(member, P.FLIPS_FAIL, () => this.open());
    else if (command === P.CLI_REQ_DISCARD.command) {
      const { record } = P.CLI_REQ_DISCARD.read(body);
      this.act(member, P.SVR_DISCARD_FAIL, () => record !== undefined && this.throwCards(record.cards));
    }
  }

  private act(member: Member, refusal: Packet<unknown, Refusal>, run: () => boolean): void {
    const { seat } = member;
    const errorCode = this.whyNot(seat);
    if (seat && !errorCode && run()) this.attendance.playsHimself(seat);
    else this.send(member, refusal, { errorCode: errorCode ?? ErrorCode.ERR_INVALID, errorMsg: '' });
  }

  private whyNot(seat: Seat | undefined): number | undefined {
    if (!seat) return ErrorCode.ERR_NOT_LOGIN;
    if (!this.participantOn(seat)) return ErrorCode.ERR_NOT_START;
    return this.isOnTurn(seat) ? undefined : ErrorCode.ERR_NOT_TURN;
  }

  /** With it his client begins to show him his full time, which he gets, but only once a turn. */
  override sendSnapshot(member: Member): void {
    if (member.seat && this.isOnTurn(member.seat) && !this.isRenewed) {
      this.startTurnTime();
      this.isRenewed = true;
    }
    super.sendSnapshot(member);
  }

  protected snapshotFor(receiver: Member) {
    const { hand, room } = this;
    return {
      classId: room.classId,
      tid: this.tid,
      tableType: this.hasOdds ? TableType.VINDLE_ODDS : TableType.VINDLE_NORMAL,
      tableLevel: 0,
      tableName: '',
      maxSeat: this.seats.length,
      buyin: room.minBuyin,
      blind: room.blind,
      bankerSeatId: this.bankerSeatId,
      countdown: 0,
      speakTime: TURN_TIME,
      discardTime: TURN_TIME,
      startCardCount: VINDLE_HAND,
      leftCardCount: hand?.cardsLeft ?? cardDeck.length,
      discards: hand?.thrown ?? [],
      pot: 0,
      players: this.seated.map((seat) => ({
        ...this.describe(seat),
        trustStatus: Number(seat.isTrusted),
        ...this.inHand(seat, receiver.uid),
      })),
      odds: hand?.odds ?? 100,
      ownerUid: 0,
      leftTime: this.isOpen ? Math.max(1, Math.round(this.timeLeft)) : 0,
      isBegin: Number(this.isPlaying),
      playersVip: this.seated.map(({ account }) => ({ uid: account.uid })),
      notEnoughKickOdds: room.forbiddenPlayChips / room.blind,
      isRaceTable: 0,
    };
  }

  private inHand(seat: Seat, receiver: number) {
    const participant = this.participantOn(seat);
    if (!participant) return { playStatus: VindlePlayerStatus.NON_PLAY };
    const hand = this.hand!;
    const { cards } = participant.player;
    return {
      playStatus: this.playStatusOf(seat),
      ...cardsFor(seat, participant.player, receiver),
      callCards: hand.callCards,
      multiSet: multiSetsOf(cards),
      suggest: suggestOf(cards),
    };
  }

  // ---- helpers ----

  private playStatusOf(seat: Seat): VindlePlayerStatus {
    if (!this.isOnTurn(seat)) return VindlePlayerStatus.WAIT_FOR_SPEAKING;
    return this.hand!.hasTaken ? VindlePlayerStatus.PLAYING_CARD : VindlePlayerStatus.TAKING_CARD;
  }

  private get hasOdds(): boolean {
    return this.room.tableType === tableTypes.VINDLE_DOUBLE;
  }
}

interface Refusal {
  errorCode: number;
  errorMsg: string;
}

/** Nobody's hand is opened for him. */
const safeChoice = (hand: VindleHand): VindleChoice => (hand.callCards.length > 0 ? 'call' : 'take');

const noCalls = (): Calls => ({ callChips: 0, callCount: 0, beCallChips: 0, beCallCount: 0 });

const placeOf = ({ account, seatId }: Seat) => ({ uid: account.uid, seatId });

const chipsOf = (seat: Seat) => ({ ...placeOf(seat), userChips: seat.account.chips });

function cardsFor(seat: Seat, { cards, cardType }: VindlePlayer, receiver: number) {
  const isOwn = seat.account.uid === receiver;
  const hand = isOwn ? { cards, cardType, taem: taemOf(cards) } : {};
  return { cardCount: cards.length, isFlipedCard: Number(isOwn), ...hand };
}
