import { SlotView } from '../activities/slot/SlotView';
import { g } from '../core/context';
import { DataBeanEvent, LobbyBeanEvent, SocketBeanEvent, TableBeanEvent } from '../core/events';
import { hear, hearOwn } from '../core/events/hear';
import { type GameDescription, games, loginResponseOf } from '../core/games';
import { Component, Node, type Point } from '../engine';
import { clock } from '../shared/clock';
import { followWindow } from '../shell/followWindow';
import { soundsOf } from '../shell/sound/soundsOf';
import type { TableSeat } from './seats/TableSeat';
import type { RoomDescription, RoomParts } from './TableDescription';
import type { Speech } from './talk/chatBubble';
import { RoomBroadcastUtil } from './talk/RoomBroadcastUtil';
import { TableTalk, type TalkSeat, type TalkTable } from './talk/TableTalk';
import type { TableNews } from './traffic/tableTraffic';

const MAGIC_PERIOD = 60_000;
const PANEL_DELAY = 0.1;
const ABOVE_SEATS = 999;

/**
 * The scene of any table, whoever may sit at it: people talk and the menu opens. How a player comes here, comes back and
 * leaves is the business of `TableRoad`.
 */
export abstract class TableRoom<Snapshot extends { tid: number } = { tid: number }>
  extends Component
  implements TalkTable
{
  readonly game: GameDescription;
  talk!: TableTalk;
  private flyingChips = 0;

  constructor(
    protected readonly description: RoomDescription,
    protected readonly parts: RoomParts,
  ) {
    super();
    this.game = games[description.game];
  }

  abstract readonly seats: readonly TableSeat[];
  /** The own player may talk, give and throw things. */
  abstract readonly isSelfSeated: boolean;
  abstract readonly dealerPoint: Point | undefined;
  abstract readonly dealerSpeech: Speech | undefined;
  abstract seatOf(uid: number): TalkSeat | undefined;
  abstract pointOf(seat: TalkSeat): Point;
  abstract giftPointOf(seat: TalkSeat): Point;
  abstract speechOf(seat: TalkSeat): Speech;
  abstract showOwnChips(): void;
  /** From the menu, and the back key. */
  abstract onReturnClick(): void;
  /** Whatever is being shown jumps to its end: nobody watches, or everybody has waited. */
  protected abstract finishAnimations(): void;

  /** The player decides, reads or watches something that a table built anew wouldn't show as it was. */
  protected get isBusy(): boolean {
    return this.parts.panels.isOpen || this.node.componentInTree(SlotView)?.isInUse === true;
  }

  get snapshot(): Snapshot | undefined {
    return loginResponseOf(this.game) as Snapshot | undefined;
  }

  override onLoad(): void {
    g.curScene = this.game.scene;
    g.audio.prepare(soundsOf[this.description.game]);
    g.audio.keepAll();
    g.ui.window.removeAllWindow();
    const { record } = this.parts.chat;
    record.showAll();
    this.talk = new TableTalk(this, record);
    this.parts.layers.anim.addChild(new Node({ name: 'talk', components: [this.talk] }), ABOVE_SEATS);
    this.showOffline(false);
    this.listenToRoom();
  }

  override start(): void {
    const magicTimer = clock.every(MAGIC_PERIOD, () => {
      g.user.sendMagicCounter = 0;
    });
    this.onEnd(() => clock.clear(magicTimer));
    followWindow(
      this,
      (isFree) => g.tableRoad.renewScene(isFree),
      () => this.isBusy || !g.tableRoad.canRenewScene,
    );
  }

  override onDestroy(): void {
    g.isSelfSit = false;
    g.user.seatId = undefined;
    g.audio.leave(this.description.game);
    g.ui.window.moveBackWindow();
    g.ui.window.removeAllWindow();
  }

  private listenToRoom(): void {
    const { events } = this.description;
    hearOwn<TableNews>(this, events, {
      EVT_BROADCAST_USER_TABLE_MSG: (message) => RoomBroadcastUtil.parseUserBroadcastMessage(message),
      EVT_BROADCAST_SYS_TABLE_MSG: (message) => {
        if (message.tid === this.snapshot?.tid) RoomBroadcastUtil.parseSysBroadcastMessage(message);
      },
    });
    hear(this, {
      [TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL]: () => this.closePanelsSoon(),
      [TableBeanEvent.EVT_CLI_REQUEST_RETURN_TABLE]: () => this.onReturnClick(),
      [TableBeanEvent.ON_KEY_BACK_PRESSED]: () => this.onReturnClick(),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => {
        for (const seat of this.seats) seat.showLooks();
        this.finishAnimations();
      },
      [LobbyBeanEvent.ENTER_BACKGROUND]: () => this.finishAnimations(),
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showOwnChips(),
      [SocketBeanEvent.EVT_CLOSED]: () => this.showOffline(true),
      [SocketBeanEvent.EVT_BACKEND_CLOSE]: () => this.showOffline(true),
      [SocketBeanEvent.EVT_CONNECT_SUCCESS]: () => this.showOffline(false),
      [SocketBeanEvent.EVT_CONNECT_GAME_SUCCESS]: () => this.showOffline(false),
    });
  }

  /** So many of the own player's chips are still flying to him, or from him: he sees them when they have landed. */
  expectChips(chips: number): void {
    if (chips === this.flyingChips) return;
    this.flyingChips = chips;
    this.showOwnChips();
  }

  protected get seenChips(): number {
    return g.user.chips - this.flyingChips;
  }

  protected showOffline(isOffline: boolean): void {
    this.parts.miniLoading.active = isOffline;
  }

  // ---- the menu ----

  /** While it is the own turn nothing may cover the table. */
  isWindowAllowed(): boolean {
    if (g.ui.window.getIsInside()) return true;
    g.tell('table.isYourTurn');
    return false;
  }

  /** From the menu and the buttons at the sides. */
  openWindow(name: 'HelpView' | 'SettingView' | 'ExchangeTaskView' | 'PointPlayView' | 'FlashFadaView'): void {
    this.closePanelsSoon();
    g.ui.showWindow(name);
  }

  protected closePanelsSoon(): void {
    this.scheduleOnce(() => this.parts.panels.close(), PANEL_DELAY);
  }

  doReturn(): void {
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  }
}

declare module '../core/user/UserRecord' {
  interface UserRecord {
    /** Magic emoji thrown within the running minute. */
    sendMagicCounter?: number;
  }
}
