import { g } from '../../core/context';
import { games } from '../../core/games';
import {
  delay,
  display,
  easing,
  fadeIn,
  fadeOut,
  type Label,
  moveTo,
  type Node,
  sequence,
  together,
} from '../../engine';
import { type SeatedGame, tableTypes } from '../../protocol/gameFacts';
import { loadContent } from '../../shell/loading/loadContent';
import { LiftedParts } from '../LiftedParts';
import { guideWhenOutOfChips } from '../outOfChips';
import { type GuideRequest, isGuideAt, runningGuide, VindleNewGuideDef } from '../vindleTour';
import { recommendedRoom, roomsOf } from './roomRules';
import { type Sliding, SlidingRooms } from './SlidingRooms';
import type { TableListEnterItem } from './TableListEnterItem';
import type { RoomListReply } from './TableListInfo';
import type { TableListTab, TabType } from './TableListTab';

export interface TableListParts {
  cover: Node;
  title: Label;
  /** At both ends of the title. */
  ornaments: readonly [left: Node, right: Node];
  /** Return, chips and search. */
  topRow: Node;
  returnButton: Node;
  searchButton: Node;
  chips: Node;
  chipsLabel: Label;
  tabList: Node;
  tabs: readonly TableListTab[];
  roomArea: Node;
  rooms: readonly TableListEnterItem[];
  miniLoading: Node;
}

const TITLES: Record<SeatedGame, string> = {
  ludra: 'Meja Ludra',
  korrin: 'Meja Korrin',
  vindle: 'Meja Vindle',
  orvel: 'Meja Orvel',
};
/** Games with two kinds of rooms: what their tabs ask for, and where the last choice is kept. */
const KINDS = {
  ludra: { normal: tableTypes.LUDRA_NORMAL, double: tableTypes.LUDRA_DOUBLE, chosen: 'ludraTableListType' },
  vindle: { normal: tableTypes.VINDLE_NORMAL, double: tableTypes.VINDLE_DOUBLE, chosen: 'vindleTableListType' },
} as const;

const MOST_REQUESTS = 3;
/** Tabs and rooms stand together in the middle; on a narrow display everything moves closer. */
const NARROW = 1060;
const besideTabs = (): { rooms: number; tabs: number } =>
  display.width < NARROW ? { rooms: 80, tabs: 92 - display.width / 2 } : { rooms: 110, tabs: -392 };
const ROOM_MOVE = 0.5;
const UPPER_ROW = 0;
const LOWER_ROW = -270;
const COLUMNS = 3;
const rowOf = (room: number): number => (room < COLUMNS ? UPPER_ROW : LOWER_ROW);

/** The rooms of one game: from here to a table, or back to the bars. */
export class TableList extends SlidingRooms<TableListParts> {
  private requests = 0;
  /** Whose rooms are on the screen. */
  private shown?: RoomListReply;
  private readonly lifted = new LiftedParts();

  override onLoad(): void {
    super.onLoad();
    const { tabs, rooms, cover } = this.parts;
    cover.setSize(display.width, display.height);
    for (const tab of tabs) tab.init((type, isFromCode) => this.onTabClick(type, isFromCode));
    for (const [i, room] of rooms.entries()) room.setSpriteFrameIdx(i);
  }

  override onEnable(): void {
    super.onEnable();
    const { tabList, returnButton, searchButton, chips } = this.parts;
    g.enterGameFrom = 'tablelist';
    this.requests = 0;
    returnButton.x = -display.width / 2 + 44;
    chips.x = returnButton.x + 120;
    searchButton.x = display.width / 2 - 107.5;
    this.resetRooms();
    this.showTitle();
    const kinds = this.kinds;
    tabList.active = kinds !== undefined;
    this.parts.roomArea.x = kinds ? besideTabs().rooms : 0;
    if (kinds) this.tab(g[kinds.chosen] === kinds.double ? 'double' : 'normal').setSelected(true);
    else this.requestRooms();
    this.playShowAnim();
  }

  onReturnClick(): void {
    if (this.isLeaving) return;
    g.audio.playSound('SCENE_SWITCH');
    this.playHideAnim();
    if (isGuideAt(VindleNewGuideDef.TABLE_LIST_RETURN_CLICK)) runningGuide()?.onTableReturnClick();
  }

  onSearchClick(): void {
    g.ui.showWindow('SearchRoomView');
  }

  override playHideAnim(): void {
    if (this.isLeaving) return;
    guideWhenOutOfChips();
    super.playHideAnim();
    for (const [i, { node }] of this.parts.rooms.entries()) {
      const isUpper = i < COLUMNS;
      const gone = moveTo(0.1 * ((i % COLUMNS) + 1), node.x, isUpper ? -200 : -400);
      node.stopAllActions();
      node.run(together(fadeOut(ROOM_MOVE), gone.ease(easing.backOut)));
    }
  }

  /** The tour lifts the first room, then the return button, onto its overlay. */
  updateWithVindleNewGuide({ step, guideNode }: GuideRequest): Node | undefined {
    const room = this.parts.rooms[0]!.node;
    const { returnButton } = this.parts;
    const { TABLE_LIST_ENTRY_CLICK, SHOW_ROOM_GUIDE, TABLE_LIST_RETURN_CLICK, LOBBY_PLAY_NOW_CLICK } =
      VindleNewGuideDef;
    if (guideNode) this.endShowAnim();
    if (step === TABLE_LIST_ENTRY_CLICK) return this.lifted.lift(room, guideNode);
    if (step === TABLE_LIST_RETURN_CLICK) return this.lifted.lift(returnButton, guideNode);
    if (step === SHOW_ROOM_GUIDE) {
      this.lifted.putBack(room);
      this.markRoom();
    }
    if (step === LOBBY_PLAY_NOW_CLICK) this.lifted.putBack(returnButton);
    return undefined;
  }

  private get game(): SeatedGame {
    return (g.curGame ?? 'ludra') as SeatedGame;
  }

  private get kinds() {
    return this.game === 'ludra' || this.game === 'vindle' ? KINDS[this.game] : undefined;
  }

  private tab(type: TabType): TableListTab {
    return this.parts.tabs.find((tab) => tab.type === type)!;
  }

  private onTabClick(type: TabType, isFromCode: boolean): void {
    if (!isFromCode) g.audio.playSound('CLICK_BUTTON');
    const { kinds } = this;
    if (kinds) {
      g[kinds.chosen] = kinds[type];
      this.resetRooms();
      this.requestRooms();
    }
    for (const tab of this.parts.tabs) tab.unSelected(type);
  }

  /** What gets lost is asked for again, a few times by itself. */
  private requestRooms(): void {
    const { kinds } = this;
    const query = { gameType: games[this.game].serverKey, tableType: kinds && g[kinds.chosen] };
    loadContent(
      this.parts.miniLoading,
      (show) => {
        const { done, failed } = show((reply: RoomListReply) => this.onRooms(reply));
        const ask = () => {
          this.requests++;
          g.tableListInfo.getTableListData(query, done, (reply) => {
            if (this.requests < MOST_REQUESTS) ask();
            else if (!this.shown) failed(reply);
          });
        };
        ask();
      },
      `${query.gameType} ${query.tableType}`,
    );
  }

  private onRooms(reply: RoomListReply): void {
    const list = roomsOf(reply);
    for (const [i, item] of this.parts.rooms.entries()) {
      if (list[i]) item.setData(list[i]);
      else item.reset();
    }
    this.shown = reply;
    this.markRoom();
  }

  protected override showChips(): void {
    super.showChips();
    this.markRoom();
  }

  /** Which one suits him changes with his purse. The tour recommends the one that it points at. */
  private markRoom(): void {
    if (!this.shown) return;
    const list = roomsOf(this.shown);
    const isOffered = isGuideAt(VindleNewGuideDef.TABLE_LIST_ENTRY_CLICK);
    const marked = isOffered ? list[0] : recommendedRoom(this.game, this.shown, g.user.chips);
    for (const [i, item] of this.parts.rooms.entries()) item.mark(marked !== undefined && list[i] === marked);
  }

  private resetRooms(): void {
    this.shown = undefined;
    for (const room of this.parts.rooms) room.reset();
  }

  private showTitle(): void {
    const { title, ornaments } = this.parts;
    title.text = TITLES[this.game];
    const side = title.node.width / 2 + 40;
    ornaments[0].x = -side;
    ornaments[1].x = side;
  }

  protected override playShowAnim(): void {
    super.playShowAnim();
    for (const [i, { node }] of this.parts.rooms.entries()) {
      const isUpper = i < COLUMNS;
      const turn = (i % COLUMNS) + 1;
      node.stopAllActions();
      node.opacity = 0;
      node.y = isUpper ? -200 : -420;
      node.run(fadeIn(ROOM_MOVE));
      const arrive = moveTo(ROOM_MOVE, node.x, rowOf(i)).ease(easing.backOut);
      node.run(sequence(delay((isUpper ? 0.05 : 0.08) * turn), arrive));
    }
  }

  /** What is to be lifted has to stand. */
  private endShowAnim(): void {
    const rooms = this.parts.rooms.map(({ node }, i) => ({ node, rest: { x: node.x, y: rowOf(i) } }));
    for (const { node, rest } of [...this.slidingParts(), ...rooms]) {
      node.stopAllActions();
      node.opacity = 255;
      node.setPosition(rest.x, rest.y);
    }
  }

  protected slidingParts(): Sliding[] {
    const { topRow, roomArea, title, tabList } = this.parts;
    const { width, height } = display;
    const upAndDown = (node: Node, restY: number, awayY: number) => ({
      node,
      rest: { x: node.x, y: restY },
      away: { x: node.x, y: awayY },
    });
    return [
      upAndDown(topRow, height / 2 - 43, height / 2 + 80),
      upAndDown(roomArea, 106, -262 - height / 2),
      upAndDown(title.node, height / 2 - 36.5, height / 2 + 38),
      {
        node: tabList,
        rest: { x: besideTabs().tabs, y: height / 2 - 76 },
        away: { x: -width / 2 - 125, y: height / 2 - 76 },
      },
    ];
  }
}

declare module '../../core/context' {
  interface Context {
    /** The kind of rooms looked at last. */
    ludraTableListType?: number;
    vindleTableListType?: number;
  }
}
