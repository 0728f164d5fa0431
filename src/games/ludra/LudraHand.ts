import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { Component, type Point, type Skeleton, type SoundId } from '../../engine';
import type { LaidTile } from '../../shared/domino';
import { ActionQueue } from '../../table/ActionQueue';
import type { BankerIcon } from '../../table/BankerIcon';
import { dealOrder } from '../../table/cards/dealOrder';
import type { TableHand } from '../../table/TableHand';
import type { TurnDial } from '../../table/TurnDial';
import type { ChipFlights } from './ChipFlights';
import type { ComputeCardMachine } from './ComputeCardMachine';
import type { DealPile } from './DealPile';
import type { HandTable } from './HandTable';
import {
  type DiscardRecord,
  type GameOverRecord,
  type GameStartRecord,
  LudraBeanEvent,
  type PassRecord,
  type SpeakRecord,
} from './LudraBeanEvent';
import type { LudraHandCards } from './LudraHandCards';
import type { Origin } from './LudraOutCards';
import { LudraPayments } from './LudraPayments';
import { LudraShowdown, type ShowdownParts } from './LudraShowdown';
import { handSlot, NEIGHBOUR_ALARM_SCALE, pointBeside } from './ludraLayout';
import {
  afterDiscard,
  afterEnd,
  afterOwnPlay,
  afterPass,
  afterSpeak,
  type HandState,
  type PlayerState,
  startedHand,
  withoutOwn,
} from './rules/HandState';

/** What lies on a Ludra table while a hand is played. */
export interface HandParts extends ShowdownParts {
  alarm: TurnDial;
  dealerIcon: BankerIcon;
  startAnim: Skeleton;
  pile: DealPile;
  handCards: LudraHandCards;
  tracker: ComputeCardMachine;
  chips: ChipFlights;
}

const START_TIME = 2;
const OWN_FLIGHT = 0.2;
const OTHER_FLIGHT = 0.4;
const PAUSE_AFTER_TILE = 0.5;
const TRACKER_DELAY = 0.6;
const SMALL_TILE = 0.5;
const VIBRATION = 500;

/**
 * Plays a hand of dominoes as the server tells it. `state` holds what is to be seen; the animations lead there, and
 * `showAll` shows it at once whenever nobody could have watched them.
 */
export class LudraHand extends Component implements TableHand {
  private state?: HandState;
  /** He keeps his mark between two hands. */
  private bankerSeatId = -1;
  private readonly moves = new ActionQueue();
  private isDealing = false;
  private lastTile = 0;
  private openingSound?: SoundId;
  private readonly payments: LudraPayments;
  private readonly showdown: LudraShowdown;

  constructor(
    private readonly table: HandTable,
    private readonly parts: HandParts,
  ) {
    super();
    this.payments = new LudraPayments(table, parts.chips, (uid) => this.playerOf(uid)?.chips);
    this.showdown = new LudraShowdown(table, parts, this.payments);
  }

  // ---- what others ask ----

  get isRunning(): boolean {
    return this.state !== undefined && !this.state.isOver;
  }

  get isSelfPlaying(): boolean {
    return this.state?.ownTiles !== undefined;
  }

  get isSelfDealtIn(): boolean {
    return this.isSelfPlaying;
  }

  get curSpeakSeatId(): number {
    return this.turn?.seatId ?? -1;
  }

  /** Nobody's turn begins before everybody has his tiles. */
  private get turn() {
    return this.isDealing ? undefined : this.state?.turn;
  }

  /** Who has nothing to lay may do something else. */
  get needsView(): boolean {
    const { uid, playable = [] } = this.turn ?? {};
    return uid === g.user.uid && playable.length > 0 && g.user.trustStatus !== 1;
  }

  private playerOf(uid: number): PlayerState | undefined {
    return this.state?.players.find((player) => player.uid === uid);
  }

  override onLoad(): void {
    this.node.addComponent(this.showdown);
    hear(this, {
      [LudraBeanEvent.EVT_BROADCAST_SPEAK]: (record) => this.onSpeak(record),
      [LudraBeanEvent.EVT_BROADCAST_DISCARD]: (record) => this.onDiscard(record),
      [LudraBeanEvent.EVT_BROADCAST_PASS]: (record) => this.onPass(record),
    });
  }

  // ---- the whole hand at once ----

  /** As a snapshot tells it; nothing between two hands. */
  show(state: HandState | undefined, bankerSeatId: number): void {
    this.state = state;
    this.bankerSeatId = bankerSeatId;
    this.placeBanker();
    if (state) this.showAll();
  }

  reset(): void {
    const { parts } = this;
    this.state = undefined;
    this.stopMoves();
    this.showdown.reset();
    for (const seat of this.table.seats) seat.reset();
    parts.handCards.reset();
    parts.outCards.reset();
    parts.chips.clearChipsAnim();
    parts.tracker.reset();
    parts.tracker.playHideAnim();
    this.endTurn();
  }

  /** The server plays his tiles to the end. */
  leave(uid: number): void {
    const player = this.playerOf(uid);
    if (player) this.parts.openHands.remove(player.seatId);
    this.placeBanker();
    if (uid !== g.user.uid) return;
    this.state = this.state && withoutOwn(this.state);
    this.parts.handCards.reset();
  }

  finishDeal(): void {
    if (!this.isDealing) return;
    this.stopMoves();
    this.showAll();
  }

  private stopMoves(): void {
    this.unscheduleAll();
    this.moves.clear();
    this.isDealing = false;
    this.parts.pile.clear();
    this.parts.startAnim.node.active = false;
    g.audio.stopSound(this.openingSound);
  }

  private showAll(): void {
    const { handCards, outCards } = this.parts;
    const { players, chain, ownTiles } = this.state!;
    this.moves.clear();
    this.placeBanker();
    for (const player of players) this.showPlayer(player);
    outCards.setData(chain);
    outCards.finishFlights();
    if (ownTiles) {
      handCards.setData(ownTiles);
      handCards.showAll();
      this.showTracker();
    }
    this.showTurn();
  }

  /** Who has to choose a tile and a place sees his hand and the chain as they are. */
  private catchUp(): void {
    const { chain, players, ownTiles = [] } = this.state!;
    this.moves.clear();
    this.parts.outCards.setData(chain);
    this.parts.handCards.setData(ownTiles);
    for (const player of players) this.showPlayer(player);
  }

  /** Not every server counts for him. */
  private showTracker(): void {
    this.countSeen(false);
    if (this.state!.seen.length > 0) this.parts.tracker.playShowAnim();
  }

  /** Only who plays sees what he has seen. */
  private countSeen(isAnimated: boolean): void {
    const { ownTiles, chain, seen } = this.state!;
    if (!ownTiles) return;
    this.parts.tracker.setSeenTiles([...ownTiles, ...chain.map(({ card }) => card)]);
    this.parts.tracker.setData(seen, isAnimated);
  }

  private showPlayer({ seatId, uid, tileCount, passes, passedOn }: PlayerState): void {
    const seat = this.table.seats[seatId];
    if (seat?.player?.uid !== uid) return;
    seat.setSeatGray(false);
    if (!seat.isMySelf) {
      seat.tileCount.setCardCount(tileCount);
      seat.passedPips.setData(passedOn, false);
    }
    if (this.table.isDoubleRoom) seat.passCount.setCountLabel(passes, false);
  }

  // ---- marks beside the seats ----

  /** They walk: the marks are back when they stand. */
  hideMarks(): void {
    this.parts.dealerIcon.placeAt(undefined);
  }

  placeMarks(): void {
    this.placeBanker();
    this.placeAlarm();
  }

  private placeBanker(): void {
    this.parts.dealerIcon.placeAt(this.bankerPoint);
  }

  /** Nowhere when his chair is free. */
  private get bankerPoint(): Point | undefined {
    const seat = this.table.seats[this.bankerSeatId];
    return seat && !seat.isEmpty ? pointBeside(seat.place, 'dealerIcon') : undefined;
  }

  private placeAlarm(): void {
    const seat = this.table.seats[this.curSpeakSeatId];
    if (!seat) return;
    const { x, y } = pointBeside(seat.place, 'alarm');
    const { node } = this.parts.alarm;
    node.setPosition(x, y);
    node.scale = seat.place === 0 ? 1 : NEIGHBOUR_ALARM_SCALE;
  }

  // ---- start and deal ----

  begin(record: GameStartRecord): void {
    this.state = startedHand(record);
    this.bankerSeatId = record.bankerSeatId;
    for (const seat of this.table.seats) seat.setSeatGray(!seat.isEmpty);
    for (const { uid, seatChips } of record.players) {
      const seat = this.table.seatOf(uid);
      this.table.showChips(seat, seatChips);
      seat?.setSeatGray(false);
    }
    if (g.isBackGround) this.showAll();
    else this.playStartAnim();
  }

  private playStartAnim(): void {
    const { startAnim, handCards } = this.parts;
    const { ownTiles = [] } = this.state!;
    this.isDealing = true;
    handCards.setData(ownTiles);
    handCards.hideAll();
    startAnim.node.active = true;
    startAnim.play(0, 'play');
    this.openingSound = g.audio.playSound('OPENING');
    this.scheduleOnce(() => {
      startAnim.node.active = false;
      this.parts.dealerIcon.moveTo(this.bankerPoint);
      this.dealHandCard();
    }, START_TIME);
  }

  private dealHandCard(): void {
    const { pile, handCards } = this.parts;
    const { players } = this.state!;
    const { seats } = this.table;
    const order = dealOrder(
      players.map(({ seatId }) => seatId),
      this.bankerSeatId,
    );
    pile.deal(
      order,
      ({ seatId, lap }) => (seats[seatId]!.isMySelf ? handSlot(lap) : pointBeside(seats[seatId]!.place, 'tiles')),
      ({ seatId, lap }) => {
        if (seats[seatId]!.isMySelf) handCards.showCardByIdx(lap);
        else seats[seatId]!.tileCount.setCardCount(lap + 1);
      },
      () => this.onDealt(),
    );
  }

  private onDealt(): void {
    const { ownTiles, players } = this.state!;
    this.isDealing = false;
    this.showTurn();
    this.scheduleOnce(() => {
      if (this.table.isDoubleRoom) {
        for (const { seatId, passes } of players) this.table.seats[seatId]!.passCount.setCountLabel(passes, false);
      }
      if (ownTiles) this.showTracker();
    }, 0.3);
  }

  // ---- turns ----

  private onSpeak(record: SpeakRecord): void {
    if (!this.state) return;
    this.state = afterSpeak(this.state, record);
    this.showTurn();
  }

  private showTurn(): void {
    const { turn, table, parts } = this;
    const seat = turn && table.seats[turn.seatId];
    if (!seat) return;
    const isOwn = turn.uid === g.user.uid;
    table.followHand();
    for (const other of table.seats) other.isOnTurn = other === seat;
    this.placeAlarm();
    parts.alarm.node.active = true;
    parts.alarm.runTimer(table.turnTime - 0.2, isOwn, turn.startedAt);
    if (isOwn) this.beginOwnTurn(turn.playable);
    else parts.handCards.updateSuggest([]);
  }

  private beginOwnTurn(playable: readonly number[]): void {
    if (this.moves.isBehind) this.catchUp();
    if (g.user.settingInfo?.vibrate === 1) g.func.vibrate(VIBRATION);
    this.parts.handCards.updateSuggest(playable);
    g.audio.playSound('SPEAK');
  }

  private endTurn(): void {
    for (const seat of this.table.seats) seat.isOnTurn = false;
    this.parts.alarm.reset();
  }

  // ---- moves ----

  /** The own tile flies before the server has answered. */
  playOwnTile(tile: LaidTile, from: Origin): void {
    if (!this.state) return;
    this.state = afterOwnPlay(this.state, tile);
    this.slapOwnTile(this.state.chain, from);
    g.eventCenter.emit(LudraBeanEvent.EVT_CLI_REQUEST_DISCARD, { card: tile.card, cardPos: tile.pos });
  }

  private onDiscard(record: DiscardRecord): void {
    if (!this.state) return;
    this.state = afterDiscard(this.state, record);
    this.lastTile = record.card;
    this.endTurn();
    // late news of the start: the first tiles lie there already
    this.finishDeal();
    if (g.isBackGround) {
      this.showAll();
      return;
    }
    this.scheduleOnce(() => this.countSeen(true), TRACKER_DELAY);
    this.moves.add((done) =>
      record.uid === g.user.uid ? this.showOwnMove(record, done) : this.showMove(record, done),
    );
  }

  /** A tile that he laid himself lies there already; one that the server played for him still has to fly. */
  private showOwnMove({ card, outCards, selfCards = [] }: DiscardRecord, done: () => void): void {
    const { handCards, outCards: chain } = this.parts;
    const from = handCards.originOf(card);
    const land = () => {
      handCards.setData(selfCards);
      done();
    };
    if (!from) {
      chain.setData(outCards);
      land();
      return;
    }
    handCards.take(card);
    this.slapOwnTile(outCards, from, land);
  }

  /** It is heard as soon as the finger lets go; the tiles of others when they land. */
  private slapOwnTile(chain: readonly LaidTile[], from: Origin, landed?: () => void): void {
    g.audio.playSound('DISCARD');
    this.parts.outCards.onOutCard(chain, from, OWN_FLIGHT, landed);
  }

  private showMove({ uid, seatId, outCards, cardCount }: DiscardRecord, done: () => void): void {
    const seat = this.table.seats[seatId];
    if (!seat) {
      this.parts.outCards.setData(outCards);
      done();
      return;
    }
    const from = { ...pointBeside(seat.place, 'tiles'), scale: SMALL_TILE };
    this.parts.outCards.onOutCard(outCards, from, OTHER_FLIGHT, () => {
      g.audio.playSound('DISCARD');
      if (seat.player?.uid === uid) seat.tileCount.setCardCount(cardCount);
      this.scheduleOnce(done, PAUSE_AFTER_TILE);
    });
  }

  private onPass(record: PassRecord): void {
    if (!this.state) return;
    this.state = afterPass(this.state, record);
    this.endTurn();
    this.payments.showPass(record);
  }

  // ---- the end ----

  end(record: GameOverRecord): void {
    if (this.state) this.state = afterEnd(this.state);
    this.endTurn();
    this.table.followHand();
    this.parts.handCards.updateSuggest([]);
    this.table.expectChips(record.players?.find(({ uid }) => uid === g.user.uid)?.deltaChips ?? 0);
    this.moves.add((done) => {
      this.showdown.play(record, this.lastTile, () => {
        this.state = this.state && withoutOwn(this.state);
      });
      done();
    });
  }
}
