import { g } from '../core/context';
import { TableBeanEvent } from '../core/events';
import { hear, hearOwn } from '../core/events/hear';
import { games } from '../core/games';
import type { Point } from '../engine';
import { random } from '../shared/random';
import { loadContent } from '../shell/loading/loadContent';
import { TableRoom } from '../table/TableRoom';
import { EDGE, type Speech, speechFrom } from '../table/talk/chatBubble';
import { DEALER } from '../table/talk/RoomBroadcastUtil';
import type { TalkSeat } from '../table/talk/TableTalk';
import type { HundredDescription, HundredParts } from './HundredDescription';
import { type HundredQuery, hundredHistory, type LookerReply } from './HundredInfo';
import { HundredRound } from './HundredRound';
import { belowTop } from './hundredLayout';
import { CROWD } from './people/HundredCrowd';
import { OWN_SEAT } from './people/HundredOwnSeat';
import type { HundredEventData, HundredPlayer, HundredSnapshot } from './records';

const GIFT_SIDE = 42;
/** The uppermost and lowest chairs talk above and below the fields, in lines that end beside the dealer and her things. */
const CORNER_CHAIRS = 120;
const AROUND_DEALER = 267;
/** From the middle ones words come a little higher, clear of the hands. */
const RAISED = 20;
/** From somebody's chips to where the crowd beside him begins to talk. */
const BELOW_CHIPS = 24;
/** Between the lowest chairs and the own chips there is room for one long line. */
const CROWD_LINE = 260;
/** Seconds; each player asks at a pace of his own. */
const LOOKERS_EVERY = 20;

/**
 * A table where any number of players bets against the banker. A few of the others are seen on chairs; the own player
 * never needs one.
 */
export class HundredTable extends TableRoom<HundredSnapshot> {
  readonly isSelfSeated = true;
  readonly round: HundredRound;

  constructor(
    protected override readonly description: HundredDescription,
    protected override readonly parts: HundredParts,
  ) {
    super(description, parts);
    this.round = new HundredRound(description, parts, this);
  }

  protected override get isBusy(): boolean {
    return super.isBusy || this.round.isSettling;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.round);
    const { events } = this.description;
    hearOwn<HundredEventData>(this, events, {
      EVT_SVR_LOGIN_SUCCESS: () => g.tableRoad.isOpening || this.takeSnapshot(),
      EVT_BROADCAST_SIT_DOWN: (player) => this.onPlayerSitDown(player),
      EVT_BROADCAST_STAND_UP: ({ uid }) => this.onPlayerStandUp(uid),
    });
    // a panel opens
    hear(this, { [TableBeanEvent.EVT_WORLD_SPEAK_CLOSE]: () => this.talk.leave(DEALER.uid) });
  }

  override start(): void {
    super.start();
    this.takeSnapshot();
    this.schedule(() => this.updateNotSeatListData(), LOOKERS_EVERY * (1 + random()));
    g.ui.hideSceneLoading();
  }

  /** Rounds go on without him; the next one, or the server's answer after a longer stay away, sets everything right. */
  protected override finishAnimations(): void {
    this.parts.alarm.stopCountDownAudio();
  }

  // ---- people ----

  private get people() {
    return this.parts.people;
  }

  get seats() {
    return this.people.seats;
  }

  seatOf(uid: number): TalkSeat | undefined {
    return this.people.seatOf(uid);
  }

  pointOf(seat: TalkSeat): Point {
    return this.people.pointOf(seat);
  }

  giftPointOf(seat: TalkSeat): Point {
    const { x, y } = this.pointOf(seat);
    return { x: x + Math.sign(x) * GIFT_SIDE, y };
  }

  /** Clear of the own chips, of the hands and of everybody's face. */
  speechOf(seat: TalkSeat): Speech {
    const { x, y } = this.pointOf(seat);
    if (seat.seatId === OWN_SEAT) return { tip: { x: x + 66, y: y + 30 }, side: 'right', grows: 'over' };
    if (seat.seatId === CROWD) {
      const chipsBeside = this.seats.filter(({ point }) => point.x > 0).map(({ purse }) => purse.y);
      const tip = { x: x - 26, y: Math.min(y + 2, ...chipsBeside.map((chips) => chips - BELOW_CHIPS)) };
      return { tip, side: 'left', grows: 'down', longestLine: CROWD_LINE };
    }
    if (Math.abs(y) < CORNER_CHAIRS) return speechFrom({ x, y: y + RAISED }, 'down');
    const longestLine = Math.abs(x) - AROUND_DEALER;
    return { ...speechFrom({ x, y }, y > 0 ? 'up' : 'down'), highest: belowTop(EDGE.top), longestLine };
  }

  get findPoint(): Point | undefined {
    return this.description.findPoint;
  }

  get dealerPoint(): Point {
    return this.description.dealer;
  }

  /** Panels would lie over her words and leave torn ends of them. */
  get dealerSpeech(): Speech | undefined {
    return this.parts.panels.isOpen ? undefined : this.description.dealerSpeech;
  }

  private takeSnapshot(): void {
    const { snapshot, people } = this;
    if (!snapshot) return;
    g.isSelfSit = true;
    g.user.seatId = OWN_SEAT;
    this.talk.clear();
    const own = snapshot.players.find(({ uid }) => uid === g.user.uid);
    people.own.setData(own);
    people.seat(snapshot.players.filter((player) => player !== own));
    // the dice table never leaves the list away
    if (snapshot.players.length === 0 && this.game === games.korrinHundred)
      for (const seat of this.seats) seat.showSeatBg();
    this.noteSeated();
    this.round.showSnapshot(snapshot);
    this.showOwnChips();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: true });
    this.updateNotSeatListData();
  }

  /** Windows over the table ask who is there. */
  private noteSeated(): void {
    const sitDownPlayers = this.seats.flatMap(({ player }) => player ?? []);
    if (this.snapshot) Object.assign(this.snapshot, { player: this.people.own.player, sitDownPlayers });
  }

  private onPlayerSitDown(player: HundredPlayer): void {
    if (player.uid === g.user.uid || !this.people.sit(player, true)) return;
    g.audio.playSound('SIT_DOWN');
    this.noteSeated();
  }

  private onPlayerStandUp(uid: number): void {
    this.talk.leave(uid);
    this.people.standUp(uid);
    this.noteSeated();
  }

  showOwnChips(): void {
    this.people.own.showChips(this.seenChips);
    this.parts.panel.refresh();
  }

  // ---- what the server knows beside the rounds ----

  private get query(): HundredQuery {
    return { gameType: this.game.serverKey, tid: this.snapshot?.tid ?? 0 };
  }

  updateNotSeatListData(): void {
    const { miniLoading } = this.parts.lookers;
    const show = ({ looker }: LookerReply) => {
      const lookers = looker.filter(({ uid }) => uid !== g.user.uid && !this.people.chairOf(uid));
      this.people.crowd.setLookers(lookers);
      this.parts.lookers.filterNotSeatData(lookers);
    };
    loadContent(miniLoading, (shown) => g.hundredInfo.getNotSeatListData(this.query, shown(show)));
  }

  updateTrendData(): void {
    const { trend } = this.parts;
    loadContent(trend.miniLoading, (show) =>
      hundredHistory.send(
        { ...this.query },
        show((reply) => trend.createTrend(reply)),
      ),
    );
  }

  // ---- leaving ----

  /** Whoever goes now loses sight of his bets. */
  override onReturnClick(): void {
    this.closePanelsSoon();
    if (!this.round.hasBet) {
      this.doReturn();
      return;
    }
    g.ui.showDialog({
      type: 'NORMAL',
      target: this,
      content: g.lang.getContent('korrin_hundred.dialogLogoutRoom'),
      callback: (result) => {
        if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) this.doReturn();
      },
    });
  }
}
