/*
 * Turns the server's records of a hand into what is seen and heard at the table. Each record first
 * changes `hand`, which is therefore ahead of the animations; discards and the ending then wait in
 * `moves`, while turns and passes are shown at once. `begin` runs the opening, the deal and the
 * first turn, and `playEnd` sets the timetable that finishes with `closeHand`. When the game is in
 * the background or the deal is cut short, the waiting moves are dropped and the table is drawn
 * straight from `hand`.
 */
import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import type { SoundId } from '../../engine';
import { Component, type Point, type Skeleton } from '../../engine';
import type { LaidTile } from '../../shared/domino';
import { ActionQueue } from '../../table/ActionQueue';
import type { BankerIcon } from '../../table/BankerIcon';
import { dealOrder } from '../../table/cards/dealOrder';
import type { LudraAlarm } from '../../table/LudraAlarm';
import type { TableHand } from '../../table/TableHand';
import type { ChipFlights } from './ChipFlights';
import type { ComputeCardMachine } from './ComputeCardMachine';
import type { DealPile } from './DealPile';
import type { EndBanner } from './EndBanner';
import {
  type DiscardRecord,
  type GameOverRecord,
  type GameStartRecord,
  LudraBeanEvent,
  type PassRecord,
  type SpeakRecord,
} from './LudraBeanEvent';
import type { LudraHandCards } from './LudraHandCards';
import type { LudraOutCards, Origin } from './LudraOutCards';
import { LudraPayments } from './LudraPayments';
import type { LudraSeat } from './LudraSeat';
import type { LudraTable } from './LudraTable';
import { BESIDE_SEAT, handSlot, NEIGHBOUR_ALARM_SCALE } from './ludraLayout';
import type { OpenHands } from './OpenHands';
import {
  afterDiscard,
  afterOwnPlay,
  afterPass,
  afterSpeak,
  type HandState,
  type PlayerState,
  startedHand,
} from './rules/HandState';

/** What lies on a Ludra table while a hand is played. */
export interface HandParts {
  alarm: LudraAlarm;
  dealerIcon: BankerIcon;
  startAnim: Skeleton;
  pile: DealPile;
  handCards: LudraHandCards;
  outCards: LudraOutCards;
  tracker: ComputeCardMachine;
  chips: ChipFlights;
  openHands: OpenHands;
  banner: EndBanner;
}

const START_TIME = 2;
const OWN_FLIGHT = 0.2;
const OTHER_FLIGHT = 0.4;
const PAUSE_AFTER_TILE = 0.5;
/**
 * Counted from the arrival of the discard, not from the landing: a tile of another player flies
 * 0.4 seconds, so with an empty queue the counts change just after it.
 */
const TRACKER_DELAY = 0.6;
const SMALL_TILE = 0.5;
const VIBRATION = 500;
/**
 * The `endOdds` of a hand that ended because nobody could go on.
 */
const BLOCKED = 1;

/** Seconds from the end of the last move. */
const END_TIMES = {
  banner: 0.5,
  blocked: { chips: 2.3, close: 4.3 },
  /** Light falls on the winner from the banner to the chips. */
  won: { winner: 2.6, chips: 4.3, close: 6.3 },
};

/**
 * Plays a hand of dominoes as the server tells it. `hand` holds what is to be seen; the animations lead there, and
 * `showAll` shows it at once whenever nobody could have watched them.
 */
export class HandFlow extends Component implements TableHand {
  /**
   * True while the own player has tiles in this hand; it turns false when the winner is paid, on
   * leaving or on `reset`.
   */
  isSelfPlaying = false;
  /**
   * -1 when no turn has been shown yet or the hand is over. After a discard or a pass it keeps the
   * old seat until the next turn is shown.
   */
  curSpeakSeatId = -1;
  private hand?: HandState;
  /**
   * Each move has to call its `done`, or those behind it would wait for good.
   */
  private readonly moves = new ActionQueue();
  /**
   * True from the opening animation until the last tile has landed; meanwhile new turns are only
   * stored.
   */
  private isDealing = false;
  /**
   * The tile of the latest discard, kept because the record of the ending is not asked for it.
   */
  private lastTile = 0;
  private openingSound?: SoundId;
  private readonly payments: LudraPayments;

  constructor(
    private readonly table: LudraTable,
    private readonly parts: HandParts,
  ) {
    super();
    this.payments = new LudraPayments(table, parts.chips);
  }

  /** Who has nothing to choose may do something else. */
  get needsView(): boolean {
    // Without a hand or a turn the empty object leaves `uid` undefined, and the answer is false.
    const { uid, playable = [] } = this.hand?.turn ?? {};
    return uid === g.user.uid && playable.length > 0 && g.user.trustStatus !== 1;
  }

  override onLoad(): void {
    hear(this, {
      [LudraBeanEvent.EVT_BROADCAST_SPEAK]: (record) => this.onSpeak(record),
      [LudraBeanEvent.EVT_BROADCAST_DISCARD]: (record) => this.onDiscard(record),
      [LudraBeanEvent.EVT_BROADCAST_PASS]: (record) => this.onPass(record),
      [LudraBeanEvent.EVT_BROADCAST_GAME_OVER]: (record) => this.onGameOver(record),
    });
  }

  /** The drums don't follow who leaves. */
  override onDestroy(): void {
    g.audio.stopSound(this.openingSound);
  }

  // ---- the whole hand at once ----

  /** As a snapshot tells it; nothing between two hands. */
  show(hand: HandState | undefined): void {
    // Undefined only forgets the hand; clearing the table is left to `reset`.
    this.hand = hand;
    if (hand) this.showAll();
  }

  /** The table is bare. */
  reset(): void {
    const { parts } = this;
    this.hand = undefined;
    this.isSelfPlaying = false;
    this.curSpeakSeatId = -1;
    // Timers such as the one for `countSeen` read `hand` without checking it, so they must not
    // outlive it.
    this.stopMoves();
    for (const seat of this.table.seats) seat.reset();
    parts.handCards.reset();
    parts.outCards.reset();
    parts.chips.clearChipsAnim();
    parts.tracker.reset();
    parts.tracker.playHideAnim();
    parts.openHands.clear();
    parts.banner.hide();
    this.endTurn();
  }

  leave(uid: number): void {
    if (uid === g.user.uid) this.isSelfPlaying = false;
  }

  /** Nobody watches any more, or somebody is back: what is still being dealt lies there. */
  finishDeal(): void {
    // Once the deal is over this does nothing, so moves and timers of a running hand are left
    // alone.
    if (!this.isDealing) return;
    this.stopMoves();
    this.showAll();
  }

  private stopMoves(): void {
    // This drops all timers of the component: the start of the deal, the tracker's delay, the
    // pause between moves and the steps of the ending.
    this.unscheduleAll();
    this.moves.clear();
    this.isDealing = false;
    this.parts.pile.clear();
    this.parts.startAnim.node.active = false;
    g.audio.stopSound(this.openingSound);
  }

  /**
   * Needs a hand. It can be called at any point of one, since it takes nothing from what is on the
   * table at the moment.
   */
  private showAll(): void {
    const { handCards, outCards } = this.parts;
    const { players, chain, ownTiles } = this.hand!;
    // The results of the waiting moves are already part of `hand`; played afterwards, they would
    // put older chains on the table.
    this.moves.clear();
    this.parts.dealerIcon.placeAt(this.table.bankerPoint);
    for (const player of players) this.showPlayer(player);
    outCards.setData(chain);
    outCards.finishFlights();
    // A spectator's hand has no `ownTiles`, which differs from an empty list: that still belongs
    // to somebody who plays.
    this.isSelfPlaying = ownTiles !== undefined;
    if (ownTiles) {
      handCards.setData(ownTiles);
      handCards.showAll();
      this.showTracker();
    }
    this.showTurn();
  }

  /** Who has to choose a place sees the chain as it is. */
  private catchUp(): void {
    const { chain, players } = this.hand!;
    this.moves.clear();
    this.parts.outCards.setData(chain);
    for (const player of players) this.showPlayer(player);
  }

  private showTracker(): void {
    this.countSeen(false);
    this.parts.tracker.playShowAnim();
  }

  /** Only who plays sees what he has seen. */
  private countSeen(isAnimated: boolean): void {
    const { ownTiles, chain, seen } = this.hand!;
    if (!ownTiles) return;
    // The own tiles and the chain decide which tiles the panel covers; the numbers on the strip
    // come from `seen`.
    this.parts.tracker.setSeenTiles([...ownTiles, ...chain.map(({ card }) => card)]);
    this.parts.tracker.setData(seen, isAnimated);
  }

  private showPlayer({ seatId, uid, tileCount, passes, passedOn }: PlayerState): void {
    const seat = this.table.seats[seatId];
    // The seat may be empty or taken by somebody else since the hand began, and the newcomer must
    // not get these counts.
    if (seat?.player?.uid !== uid) return;
    seat.setSeatGray(false);
    if (!seat.isMySelf) {
      seat.tileCount.setCardCount(tileCount);
      seat.passedPips.setData(passedOn, false);
    }
    if (this.table.isDoubleRoom) seat.passCount.setCountLabel(passes, false);
  }

  // ---- start and deal ----

  begin(record: GameStartRecord): void {
    this.hand = startedHand(record);
    // Set before anything is shown, because both the dealer icon and the order of the deal depend
    // on it.
    this.table.bankerSeatId = record.bankerSeatId;
    this.isSelfPlaying = this.hand.ownTiles !== undefined;
    for (const { uid, seatChips } of record.players) {
      const seat = this.table.seatOf(uid);
      seat?.setSeatChipsLabel(seatChips);
      seat?.setSeatGray(false);
    }
    if (g.isBackGround) this.showAll();
    else this.playStartAnim();
  }

  private playStartAnim(): void {
    const { startAnim, handCards } = this.parts;
    const { ownTiles = [] } = this.hand!;
    this.isDealing = true;
    // The whole hand is laid out beforehand and hidden; the deal then uncovers one slot with each
    // tile that lands.
    handCards.setData(ownTiles);
    handCards.hideAll();
    startAnim.node.active = true;
    startAnim.play(0, 'play');
    this.openingSound = g.audio.playSound('OPENING');
    this.scheduleOnce(() => {
      startAnim.node.active = false;
      this.parts.dealerIcon.moveTo(this.table.bankerPoint);
      this.dealHandCard();
    }, START_TIME);
  }

  private dealHandCard(): void {
    const { pile, handCards } = this.parts;
    const { players } = this.hand!;
    const seats = this.table.seats;
    const order = dealOrder(
      players.map(({ seatId }) => seatId),
      this.table.bankerSeatId,
    );
    pile.deal(
      order,
      ({ seatId, lap }) => (seats[seatId]!.isMySelf ? handSlot(lap) : this.tilesOf(seats[seatId]!)),
      ({ seatId, lap }) => {
        if (seats[seatId]!.isMySelf) handCards.showCardByIdx(lap);
        else seats[seatId]!.tileCount.setCardCount(lap + 1);
      },
      () => this.onDealt(),
    );
  }

  private onDealt(): void {
    const { ownTiles, players } = this.hand!;
    // Cleared before the turn is shown, so that a turn arriving from now on is no longer held
    // back.
    this.isDealing = false;
    this.showTurn();
    // The passes are those known when the deal ended, whereas `showTracker` reads `hand` afresh
    // and so includes a tile laid within these 0.3 seconds.
    this.scheduleOnce(() => {
      if (this.table.isDoubleRoom) {
        for (const { seatId, passes } of players) this.table.seats[seatId]!.passCount.setCountLabel(passes, false);
      }
      if (ownTiles) this.showTracker();
    }, 0.3);
  }

  // ---- turns ----

  /** A turn that begins while tiles are dealt is shown when they lie. */
  private onSpeak(record: SpeakRecord): void {
    if (!this.hand) return;
    this.hand = afterSpeak(this.hand, record);
    if (!this.isDealing) this.showTurn();
  }

  private showTurn(): void {
    const turn = this.hand?.turn;
    const seat = turn && this.table.seats[turn.seatId];
    // Also covers a hand whose first turn hasn't been told yet; `onSpeak` will then show it.
    if (!seat) return;
    const { alarm } = this.parts;
    const isOwn = turn.uid === g.user.uid;
    this.curSpeakSeatId = turn.seatId;
    this.table.followHand();
    for (const other of this.table.seats) other.isOnTurn = other === seat;
    this.placeAlarm();
    alarm.node.active = true;
    // The clock gets 0.2 seconds less than the table allows: 10 become 9.8. The start goes along,
    // since a turn that began during the deal is shown later than it started.
    alarm.runTimer((this.table.snapshot?.discardTime ?? 0) - 0.2, isOwn, turn.startedAt);
    if (isOwn) this.beginOwnTurn(turn.playable);
    else this.parts.handCards.updateSuggest([]);
  }

  private beginOwnTurn(playable: readonly number[]): void {
    // The choice of a place depends on the chain, so moves of others that are still waiting are
    // skipped rather than awaited.
    if (this.moves.isBehind) this.catchUp();
    if (g.user.settingInfo?.vibrate === 1) g.func.vibrate(VIBRATION);
    this.parts.handCards.updateSuggest(playable);
    g.audio.playSound('SPEAK');
  }

  /** Beside whoever is on turn; the seats may have walked. */
  placeAlarm(): void {
    const seat = this.table.seats[this.curSpeakSeatId];
    // With -1 there is no such seat, so the alarm stays where it is.
    if (!seat) return;
    const { x, y } = beside(this.table.pointOf(seat), BESIDE_SEAT.alarm[seat.place]!);
    const { node } = this.parts.alarm;
    node.setPosition(x, y);
    node.scale = seat.place === 0 ? 1 : NEIGHBOUR_ALARM_SCALE;
  }

  /**
   * Only what is seen ends here; `hand.turn` and `curSpeakSeatId` are left to the callers.
   */
  private endTurn(): void {
    for (const seat of this.table.seats) seat.isOnTurn = false;
    this.parts.alarm.reset();
    this.parts.alarm.node.active = false;
  }

  // ---- moves ----

  /** The own tile flies before the server has answered. */
  playOwnTile(tile: LaidTile, from: Origin): void {
    // The state changes first, so that the flight is drawn with the new chain and the request goes
    // out last. The flight bypasses `moves`, and the tile isn't taken from `handCards` here.
    if (!this.hand) return;
    this.hand = afterOwnPlay(this.hand, tile);
    this.slapOwnTile(this.hand.chain, from);
    g.eventCenter.emit(LudraBeanEvent.EVT_CLI_REQUEST_DISCARD, { card: tile.card, cardPos: tile.pos });
  }

  private onDiscard(record: DiscardRecord): void {
    if (!this.hand) return;
    this.hand = afterDiscard(this.hand, record);
    this.lastTile = record.card;
    this.endTurn();
    if (g.isBackGround) {
      // The new state already contains this discard, so nothing is queued for it.
      this.showAll();
      return;
    }
    // The callback reads `hand` when it fires, so two discards in quick succession both lead to
    // the latest counts.
    this.scheduleOnce(() => this.countSeen(true), TRACKER_DELAY);
    this.moves.add((done) =>
      record.uid === g.user.uid ? this.showOwnMove(record, done) : this.showMove(record, done),
    );
  }

  /** A tile that he laid himself lies there already; one that the server played for him still has to fly. */
  private showOwnMove({ card, outCards, selfCards = [] }: DiscardRecord, done: () => void): void {
    const { handCards, outCards: chain } = this.parts;
    // No origin means that the tile has left the hand already, which tells the player's own move
    // from one made for him.
    const from = handCards.originOf(card);
    const land = () => {
      handCards.setData(selfCards);
      done();
    };
    if (!from) {
      // The server's chain replaces the one that was worked out when the tile was let go.
      chain.setData(outCards);
      land();
      return;
    }
    // Taken out before the flight, so that the tile isn't seen in the hand and in the air at once.
    // The rest of the hand is set from the record on landing.
    handCards.take(card);
    this.slapOwnTile(outCards, from, land);
  }

  /** It is heard as soon as the finger lets go; the tiles of others when they land. */
  private slapOwnTile(chain: readonly LaidTile[], from: Origin, landed?: () => void): void {
    g.audio.playSound('DISCARD');
    this.parts.outCards.onOutCard(chain, from, OWN_FLIGHT, landed);
  }

  private showMove({ uid, seatId, outCards, cardCount }: DiscardRecord, done: () => void): void {
    const seat = this.table.seats[seatId]!;
    const from = { ...this.tilesOf(seat), scale: SMALL_TILE };
    this.parts.outCards.onOutCard(outCards, from, OTHER_FLIGHT, () => {
      g.audio.playSound('DISCARD');
      // By the time the tile lands somebody else may sit there, whose count this isn't.
      if (seat.player?.uid === uid) seat.tileCount.setCardCount(cardCount);
      // The next move waits for the flight and this pause, so a row of such moves takes about 0.9
      // seconds each.
      this.scheduleOnce(done, PAUSE_AFTER_TILE);
    });
  }

  /**
   * Passes don't go through `moves`, so a payment may be shown while an earlier tile is still
   * waiting.
   */
  private onPass(record: PassRecord): void {
    if (!this.hand) return;
    this.hand = afterPass(this.hand, record);
    this.endTurn();
    this.payments.showPass(record);
  }

  // ---- the end ----

  private onGameOver(record: GameOverRecord): void {
    // Without its turn the finished hand no longer makes `needsView` true, and a later `showTurn`
    // finds nothing to show.
    if (this.hand) this.hand = { ...this.hand, turn: undefined };
    this.curSpeakSeatId = -1;
    this.endTurn();
    this.table.followHand();
    this.parts.handCards.updateSuggest([]);
    this.table.onHandOver(record);
    // Announced now although the chips fly seconds later; a spectator isn't among the players, so
    // 0 is expected for him.
    this.table.expectChips(record.players?.find(({ uid }) => uid === g.user.uid)?.deltaChips ?? 0);
    // The ending waits until the tiles before it have landed. `done` follows at once, because
    // `playEnd` only sets timers.
    this.moves.add((done) => {
      this.playEnd(record);
      done();
    });
  }

  /**
   * The delays all count from this call, not from each other. A win shows the banner at 0.5, the
   * winner at 2.6, the chips at 4.3 and closes at 6.3; a blocked hand opens the tiles and pays at
   * 2.3 and closes at 4.3.
   */
  private playEnd(record: GameOverRecord): void {
    const { outCards, banner, openHands } = this.parts;
    const isBlocked = record.endOdds === BLOCKED;
    const { chips, close } = isBlocked ? END_TIMES.blocked : END_TIMES.won;
    this.scheduleOnce(() => banner.playTotalOddsTips(record.endOdds), END_TIMES.banner);
    if (isBlocked) {
      // The chain is cleared at once here, well before the open hands appear; after a win it stays
      // to show the last tile.
      outCards.reset();
      this.scheduleOnce(() => openHands.show(record.players ?? [], this.table.seats), chips);
    } else {
      outCards.showOverCard(record.endOdds, this.lastTile);
      this.scheduleOnce(() => this.table.seatOf(record.winnerUid)?.playWinHandCardsAnim(), END_TIMES.won.winner);
    }
    this.scheduleOnce(() => {
      this.isSelfPlaying = false;
      this.payments.payWinner(record);
    }, chips);
    this.scheduleOnce(() => this.table.closeHand(record), close);
  }

  private tilesOf(seat: LudraSeat): Point {
    return beside(this.table.pointOf(seat), BESIDE_SEAT.tiles[seat.place]!);
  }
}

const beside = (seat: Point, offset: Point): Point => ({ x: seat.x + offset.x, y: seat.y + offset.y });
