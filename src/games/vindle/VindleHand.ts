import { g } from '../../core/context';
import type { EventData, EventName } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { TextKey } from '../../core/lang/textKeys';
import { Component } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { clock } from '../../shared/clock';
import { shuffled } from '../../shared/random';
import type { TableHand } from '../../table/TableHand';
import type { TurnDial } from '../../table/TurnDial';
import { cameAt } from '../../table/traffic/arrival';
import { flightTime } from './flightTime';
import type { HandTable } from './HandTable';
import { dealOrder } from './rules/dealOrder';
import {
  afterDiscard,
  afterLeaving,
  afterSpeak,
  afterTake,
  endedHand,
  type HandState,
  isBound,
  type PlayerState,
  playerOf,
  startedHand,
  type Turn,
} from './rules/HandState';
import {
  type CallPunishRecord,
  type DiscardRecord,
  type GameOverRecord,
  type GameStartRecord,
  type SpeakRecord,
  type TakeRecord,
  VindleBeanEvent,
} from './VindleBeanEvent';
import type { VindleCards } from './VindleCards';
import type { PanelStatus, VindleControlPanel } from './VindleControlPanel';
import type { VindleEffects } from './VindleEffects';
import type { VindleLeftCard } from './VindleLeftCard';
import type { VindleOddsControl } from './VindleOddsControl';
import type { VindleOutPokers } from './VindleOutPokers';
import type { VindleSeat } from './VindleSeat';
import type { VindleShowdown } from './VindleShowdown';
import type { VindleLayout } from './vindleLayout';

/** What lies on a Vindle table while a hand is played. */
export interface HandParts {
  alarm: TurnDial;
  cards: VindleCards;
  leftCard: VindleLeftCard;
  odds: VindleOddsControl;
  outPokers: VindleOutPokers;
  panel: VindleControlPanel;
  effects: VindleEffects;
}

const WHOLE_DECK = 52;
/** Seconds until the banker's mark has arrived; then cards are dealt. */
export const BANKER_MOVES = 0.3;
const DEAL_GAP = 0.2;
/** A dealt card makes room in the own hand before he counts it. */
const SETTLING = 0.13;
const VIBRATION = 500;
/** The answer arrives a moment after the server has stopped waiting. */
const ON_ITS_WAY = 0.2;

/** Milliseconds in which asking again is no second wish: on a slow line the answer takes its time. */
const SAME_WISH = 3000;

const REFUSALS: Partial<Record<number, TextKey>> = {
  [ErrorCode.ERR_NOT_START]: 'table.gameNotStart',
  [ErrorCode.ERR_NOT_TURN]: 'table.gameNotYourTurn',
  [ErrorCode.ERR_NOT_LOGIN]: 'table.gameNotLogin',
};

/**
 * Plays a hand as the server tells it. `state` holds what is to be seen; the animations lead there, and `showAll` shows
 * it at once whenever nobody could have watched them.
 */
export class VindleHand extends Component implements TableHand {
  private state?: HandState;
  private isDealing = false;
  /** Special cards end a hand before it has been dealt. */
  private over?: GameOverRecord;
  private asked?: { wish: EventName; at: number };

  constructor(
    private readonly table: HandTable,
    private readonly layout: VindleLayout,
    private readonly parts: HandParts,
    private readonly showdown: VindleShowdown,
  ) {
    super();
  }

  get isRunning(): boolean {
    return this.state !== undefined && !this.state.isOver;
  }

  get isSelfPlaying(): boolean {
    return this.state !== undefined && isBound(this.state, g.user.uid);
  }

  get isSelfDealtIn(): boolean {
    return this.state !== undefined && playerOf(this.state, g.user.uid) !== undefined;
  }

  get curSpeakSeatId(): number {
    return this.turn?.seatId ?? -1;
  }

  get needsView(): boolean {
    return this.turn?.uid === g.user.uid && g.user.trustStatus !== 1;
  }

  /** It begins for everybody when the cards lie. */
  private get turn(): Turn | undefined {
    return this.isDealing ? undefined : this.state?.turn;
  }

  override onLoad(): void {
    hear(this, {
      [VindleBeanEvent.EVT_BROADCAST_USER_SPEAK]: (record) => this.onSpeak(record),
      [VindleBeanEvent.EVT_BROADCAST_USER_TAKE_CARD]: (record) => this.onTakeCard(record),
      [VindleBeanEvent.EVT_BROADCAST_USER_DISCARD]: (record) => this.onDiscard(record),
      [VindleBeanEvent.EVT_BROADCAST_CALL_PUNISH]: (record) => this.onCallPunish(record),
      [VindleBeanEvent.EVT_BROADCAST_TRUST]: ({ uid }) => {
        if (uid === g.user.uid) this.showTurn();
      },
      [VindleBeanEvent.EVT_SVR_TAKE_CARD_FAILED]: ({ errorCode }) => this.onRefused(errorCode, 'table.takeCardFailed'),
      [VindleBeanEvent.EVT_SVR_DISCARD_FAILED]: ({ errorCode }) => this.onRefused(errorCode, 'table.discardFailed'),
      [VindleBeanEvent.EVT_BROADCAST_FLIPS_FAIL]: ({ errorCode }) => this.onRefused(errorCode, 'table.flipsCardFailed'),
    });
  }

  // ---- the whole hand at once ----

  /** As a snapshot tells it; nothing between two hands. */
  show(state: HandState | undefined): void {
    this.state = state;
    this.asked = undefined;
    if (state) this.showAll();
  }

  leave(uid: number): void {
    const wasOnTurn = this.turn?.uid === uid;
    if (this.state) this.state = afterLeaving(this.state, uid);
    if (wasOnTurn) this.showTurn();
  }

  /** The table is bare. */
  reset(): void {
    const { cards, outPokers, odds, leftCard, effects } = this.parts;
    this.state = undefined;
    this.over = undefined;
    this.isDealing = false;
    this.unscheduleAll();
    this.showdown.reset();
    effects.clear();
    for (const seat of this.table.seats) seat.reset();
    cards.clear();
    outPokers.clear();
    odds.clear();
    leftCard.updateCount(WHOLE_DECK);
    this.showTurn();
  }

  /** Nobody watches any more, or somebody has moved already: what is still being dealt lies there. */
  finishDeal(): void {
    if (!this.isDealing) return;
    this.unscheduleAll();
    this.showAll();
    this.onDealt();
  }

  private showAll(): void {
    const { cards, odds, leftCard } = this.parts;
    const { players, leftCards, odds: multiplier } = this.state!;
    for (const player of players) {
      const seat = this.table.seatOf(player.uid);
      if (!seat) continue;
      seat.setSeatGray(false);
      cards.of(seat).lay(player);
    }
    leftCard.updateCount(leftCards);
    odds.updateOdds(multiplier);
    this.showTurn();
  }

  // ---- start and deal ----

  begin(record: GameStartRecord): void {
    this.state = startedHand(record);
    this.parts.odds.updateOdds(record.odds);
    this.isDealing = true;
    if (g.isBackGround) this.finishDeal();
    else this.scheduleOnce(() => this.deal(), BANKER_MOVES);
  }

  /** A card for everybody in each lap. The own ones come in any order and find their places in the hand. */
  private deal(): void {
    const { players, bankerSeatId } = this.state!;
    const order = dealOrder(
      players.map(({ seatId }) => seatId),
      bankerSeatId,
    ).map((seatId) => players.find((player) => player.seatId === seatId)!);
    const faces = new Map(players.map(({ uid, hand }) => [uid, shuffled(hand?.cards ?? [])]));
    const laps = Math.max(...players.map(({ cardCount }) => cardCount));
    let wait = 0;
    for (let lap = 0; lap < laps; lap++) {
      for (const { uid } of order) {
        const seat = this.table.seatOf(uid);
        if (seat) this.parts.cards.of(seat).deal(faces.get(uid)?.[lap], wait);
        this.scheduleOnce(() => this.parts.leftCard.loseOne(), wait);
        wait += DEAL_GAP;
      }
    }
    const lastLap = wait - DEAL_GAP * order.length;
    const complete = order.map(({ uid }, i) => lastLap + DEAL_GAP * i + dealTime(uid));
    const own = order.findIndex(({ uid }) => uid === g.user.uid);
    if (own >= 0) this.scheduleOnce(() => this.countOwn(), complete[own]);
    // who has all his cards doesn't wait for the others to get theirs
    this.scheduleOnce(() => this.onDealt(), Math.max(wait - DEAL_GAP, Math.min(...complete)));
  }

  private countOwn(): void {
    this.parts.cards.own.showPoints(playerOf(this.state!, g.user.uid)!.hand, true);
  }

  private onDealt(): void {
    const { over } = this;
    this.isDealing = false;
    this.over = undefined;
    // until now cards flew past there
    this.parts.odds.showTips();
    if (over) this.showdown.play(over);
    else this.beginTurn();
  }

  // ---- turns ----

  /** A turn that begins while cards are dealt is shown when they lie. */
  private onSpeak(record: SpeakRecord): void {
    if (!this.state) return;
    this.state = afterSpeak(this.state, record, cameAt(record));
    if (!this.isDealing) this.beginTurn();
  }

  private beginTurn(): void {
    this.asked = undefined;
    this.showTurn();
    if (this.state?.turn?.uid !== g.user.uid) return;
    g.audio.playSound('OPERATE_TURN');
    if (g.user.settingInfo?.vibrate === 1) g.func.vibrate(VIBRATION);
  }

  private onTakeCard(record: TakeRecord): void {
    const hand = this.handWith(record);
    if (!hand) return;
    this.finishDeal();
    this.state = afterTake(hand, record, cameAt(record));
    this.withHand(record.uid, (seat, player) => this.parts.cards.of(seat).draw(player, record.card));
    this.parts.leftCard.updateCount(record.leftCardCount);
    this.showTurn();
  }

  private onDiscard(record: DiscardRecord): void {
    const hand = this.handWith(record);
    if (!hand) return;
    this.finishDeal();
    this.state = afterDiscard(hand, record);
    this.showTurn();
    if (!record.isCall) g.audio.playSound('DISCARD_POKER');
    this.withHand(record.uid, (seat, player) => {
      const from = this.parts.cards.of(seat).play(player, record.cards);
      this.parts.outPokers.playOutPokersAnim(record, seat.place, from, (star) => {
        if (record.isCall) this.parts.odds.starAnim(record.odds, star, record.cards.length);
      });
    });
  }

  /** Whoever moves has been dealt cards. If the table has missed that, it asks how things stand. */
  private handWith({ uid }: { uid: number }): HandState | undefined {
    if (this.state && playerOf(this.state, uid)) return this.state;
    if (this.table.seatOf(uid)) g.eventCenter.emit(VindleBeanEvent.EVT_CLI_REQUEST_HOME_FORE);
    return undefined;
  }

  private withHand(uid: number, run: (seat: VindleSeat, player: PlayerState) => void): void {
    const seat = this.table.seatOf(uid);
    const player = playerOf(this.state!, uid);
    if (seat && player) run(seat, player);
  }

  /** Clock, buttons, cards and light are his who is on turn. */
  private showTurn(): void {
    const { turn, parts, table } = this;
    const speaker = turn && table.seatOf(turn.uid);
    for (const seat of table.seats) seat.isOnTurn = seat === speaker;
    if (speaker) {
      this.placeAlarm();
      parts.alarm.runTimer(table.turnTime(turn.phase) - ON_ITS_WAY, speaker.isMySelf, turn.startedAt);
    } else parts.alarm.reset();
    parts.panel.setStatus(turn?.uid === g.user.uid ? statusOf(turn) : 'wait');
    parts.cards.own.setOffer(speaker?.isMySelf ? turn?.offer : undefined, g.user.trustStatus !== 1);
    table.followHand();
  }

  /** Beside whoever is on turn; the seats may have walked. */
  placeAlarm(): void {
    const seat = this.table.seats[this.curSpeakSeatId];
    if (!seat) return;
    const { x, y } = this.layout.alarm[seat.place]!;
    this.parts.alarm.node.setPosition(x, y);
  }

  // ---- the own player ----

  /** The cards he has chosen, to throw one or more or to answer a card with them. */
  throwCards(): void {
    const cards = this.parts.cards.own.getSelectedPokers();
    if (cards.length === 0) {
      g.tell('room.clickToDiscard');
      return;
    }
    this.parts.alarm.reset();
    this.ask(VindleBeanEvent.EVT_CLI_REQUEST_DISCARD, { cards, cardCount: cards.length });
  }

  takeCard(): void {
    this.ask(VindleBeanEvent.EVT_CLI_REQUEST_TAKE_CARD, undefined);
  }

  /** Ends the hand: everybody's cards are counted. */
  openCards(): void {
    this.ask(VindleBeanEvent.EVT_CLI_REQUEST_SHOW_CARD, undefined);
  }

  /** The buttons stay until the server has moved for him; a second tap within a moment is no second wish. */
  private ask<Wish extends EventName>(wish: Wish, data: EventData<Wish>): void {
    const now = clock.now();
    if (this.asked?.wish === wish && now < this.asked.at + SAME_WISH) return;
    this.asked = { wish, at: now };
    g.eventCenter.emit(wish, data);
  }

  /** It takes nothing away: he may try again at once. */
  private onRefused(errorCode: number, otherwise: TextKey): void {
    this.asked = undefined;
    g.tell(REFUSALS[errorCode] ?? otherwise);
  }

  // ---- payments and the end ----

  private onCallPunish(record: CallPunishRecord): void {
    const { callUid, beCallUid, callUserChips, beCallUserChips, punishChips } = record;
    const { seats } = this.layout;
    const caller = this.table.seatOf(callUid);
    const payer = this.table.seatOf(beCallUid);
    if (caller) {
      caller.playCallAnim();
      this.table.showPayment(caller, punishChips, callUserChips);
    }
    if (payer) this.table.showPayment(payer, -punishChips, beCallUserChips);
    if (caller && payer) this.parts.effects.throwBomb(seats[caller.place]!, seats[payer.place]!);
    if (caller || payer) g.audio.playSound('CHANGE_CHIPS');
  }

  end(record: GameOverRecord): void {
    if (this.state) this.state = endedHand(this.state);
    this.showTurn();
    this.table.expectChips(record.players.find(({ uid }) => uid === g.user.uid)?.deltaChips ?? 0);
    if (this.isDealing) this.over = record;
    else this.showdown.play(record);
  }
}

const dealTime = (uid: number): number =>
  uid === g.user.uid ? flightTime('timeMyDeal') + SETTLING : flightTime('timeOtherDeal');

function statusOf({ phase, offer }: Turn): PanelStatus {
  if (phase === 'discard') return 'drawed';
  return offer ? 'speakCall' : 'speak';
}
