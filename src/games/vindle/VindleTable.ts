import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { display, moveBy, type Point, repeat, scaleTo, sequence } from '../../engine';
import type { BankerIcon } from '../../table/BankerIcon';
import type { TableSeat } from '../../table/seats/TableSeat';
import type { TableParts } from '../../table/TableDescription';
import { TableScene } from '../../table/TableScene';
import { showTableFacts, type TableFacts } from '../../table/tableFacts';
import { cameAt } from '../../table/traffic/arrival';
import type { HandTable } from './HandTable';
import { handOfSnapshot, type Turn } from './rules/HandState';
import { type GameOverRecord, type GameStartRecord, VindleBeanEvent, type VindleSnapshot } from './VindleBeanEvent';
import { BANKER_MOVES, type HandParts, VindleHand } from './VindleHand';
import type { VindleSeat } from './VindleSeat';
import { VindleShowdown } from './VindleShowdown';
import type { VindleDescription } from './vindleDescription';
import { alignOf, DEALER_REST } from './vindleLayout';

export interface VindleParts extends TableParts, HandParts, TableFacts {
  dealerIcon: BankerIcon;
}

/** Seconds, for servers that don't tell. */
const SHORTEST_TURN = 3;
const SHAKES = 3;
/** From the last move until the chips have been seen, where everybody has a hand to show. */
const LONGEST_END = 11;

/** A table of five at Vindle: the fewest points win, or whoever gets rid of all cards. */
export class VindleTable extends TableScene<VindleSnapshot> implements HandTable {
  readonly hand: VindleHand;
  private readonly showdown: VindleShowdown;
  private bankerSeatId = -1;

  constructor(
    protected override readonly description: VindleDescription,
    protected override readonly parts: VindleParts,
  ) {
    super(description, parts);
    const { layout } = description;
    this.showdown = new VindleShowdown(this, layout, parts.cards, parts.outPokers, parts.effects);
    this.hand = new VindleHand(this, layout, parts, this.showdown);
  }

  override get seats(): readonly VindleSeat[] {
    return this.ring.seats as VindleSeat[];
  }

  override seatOf(uid: number): VindleSeat | undefined {
    return super.seatOf(uid) as VindleSeat | undefined;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.showdown);
    this.node.addComponent(this.hand);
    hear(this, {
      [VindleBeanEvent.EVT_BROADCAST_GAME_START]: (record) => this.onHandStart(record),
      [VindleBeanEvent.EVT_CLOSE_RESULT_VIEW]: () => this.clearAfterHand(),
    });
  }

  turnTime(phase: Turn['phase']): number {
    const { speakTime = 0, discardTime = 0 } = this.snapshot ?? {};
    return (phase === 'speak' ? speakTime : discardTime) || SHORTEST_TURN;
  }

  // ---- the whole table at once ----

  protected override showSnapshot(snapshot: VindleSnapshot): void {
    g._vindleTableType = snapshot.tableType;
    showTableFacts(this.parts, snapshot.tid, g.func.formatBigInt(snapshot.blind, 0));
    this.bankerSeatId = snapshot.bankerSeatId;
    this.placeBankerIcon();
    this.parts.leftCard.updateCount(snapshot.leftCardCount);
    const hand = handOfSnapshot(snapshot, cameAt(snapshot));
    for (const seat of this.seats) seat.setSeatGray(!seat.isEmpty && hand !== undefined);
    this.hand.show(hand);
    const lastThrown = snapshot.discards.at(-1);
    // nobody can decide about a card that he doesn't see
    if (hand?.turn?.offer?.kind === 'call' && lastThrown) this.parts.outPokers.lay(lastThrown);
  }

  override resetTable(): void {
    super.resetTable();
    this.node.stopAllActions();
    this.node.setPosition(display.width / 2, display.height / 2);
    this.node.scale = 1;
  }

  /** Menu, chat and rewards stay open here; the world chat would lie over the cards. */
  protected override closePanels(): void {
    g.eventCenter.emit(TableBeanEvent.EVT_WORLD_SPEAK_CLOSE);
  }

  // ---- seats ----

  protected override onSeatsWalk(): void {
    this.hand.finishDeal();
    this.parts.cards.hide();
    this.parts.dealerIcon.placeAt(undefined);
  }

  protected override onSeatsStand(): void {
    this.parts.cards.follow(this.seats);
    this.placeBankerIcon();
    this.hand.placeAlarm();
  }

  protected override onPlayerLeaves(seat: TableSeat): void {
    this.parts.cards.of(seat as VindleSeat).clear();
  }

  private get bankerPoint(): Point {
    const seat = this.seats[this.bankerSeatId];
    return seat && !seat.isEmpty ? this.description.layout.dealerIcon[seat.place]! : DEALER_REST;
  }

  private placeBankerIcon(): void {
    this.parts.dealerIcon.placeAt(this.bankerPoint);
  }

  // ---- a hand begins and ends ----

  /** The cards are the hand's own business. */
  private onHandStart({ bankerSeatId, players }: GameStartRecord): void {
    this.bankerSeatId = bankerSeatId;
    this.parts.dealerIcon.moveTo(this.bankerPoint, BANKER_MOVES);
    for (const seat of this.seats) {
      const player = players.find(({ uid }) => uid === seat.player?.uid);
      seat.setSeatGray(!seat.isEmpty && !player);
      if (player) this.showChips(seat, player.userChips);
    }
  }

  protected override showEnd(record: GameOverRecord): void {
    this.hand.end(record);
    // the next hand is no news while everybody looks at this one's end
    this.parts.waitingLabel.hide();
    this.leaveUnseen(LONGEST_END);
  }

  showPayment(seat: VindleSeat, chips: number, userChips: number): void {
    this.showChips(seat, userChips);
    this.floatChips(seat, chips);
  }

  floatChips({ place }: VindleSeat, chips: number): void {
    this.parts.effects.showChips(chips, this.description.layout.chips[place]!, alignOf(place));
  }

  /** All that somebody owns stands on his seat; the own player may have spent some since that was told. */
  private showChips(seat: VindleSeat, userChips: number): void {
    seat.setSeatChipsLabel(userChips);
    if (!seat.isMySelf) return;
    this.expectChips(0);
    this.showOwnChips();
  }

  /** A lesson is played for chips that nobody has. */
  override showOwnChips(): void {
    if (g.isVindleRoomGuide) return;
    super.showOwnChips();
    this.ring.own?.setSeatChipsLabel(this.seenChips);
  }

  /** Who took part reads the result. */
  closeHand(record: GameOverRecord): void {
    const tookPart = record.players.some(({ uid }) => uid === g.user.uid);
    if (!tookPart) this.clearAfterHand();
    else if (this.leaving.isDueAfterHand) this.doReturn();
    else g.ui.showWindow('VindleResultView', { record });
  }

  private clearAfterHand(): void {
    if (!this.hand.isRunning) this.resetTable();
    this.showWaiting();
  }

  shake(): void {
    const push = sequence(moveBy(0.05, 4, 1), moveBy(0.05, -4, -1), moveBy(0.05, -4, -1), moveBy(0.05, 4, 1));
    // what ends or waits at the display's edge stays beyond it
    this.node.scale = 1 + 8 / display.width;
    this.node.run(sequence(repeat(SHAKES, push), scaleTo(0.1, 1)));
  }
}

declare module '../../core/context' {
  interface Context {
    /** The kind of Vindle table where he was last. */
    _vindleTableType?: number;
  }
}
