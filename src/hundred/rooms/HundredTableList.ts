/*
 * Shows the room cards next to the weekly winners and slides both in and out along with the top
 * row. Each time the list is enabled it asks for rooms and winners with the same query. The reply
 * to the first ends in `showRooms`, which reuses, adds or destroys cards and stores their number
 * in `count`. Card scale and the resting places in `slidingParts` are derived from that number, so
 * it has to be up to date before anything slides.
 */
import { g } from '../../core/context';
import { games } from '../../core/games';
import { Button, display, easing, Label, Node } from '../../engine';
import { COLOR, goldTitle, picture, pill, roundButton, text, titleEnds } from '../../kit';
import { type Sliding, SlidingRooms } from '../../lobby/rooms/SlidingRooms';
import type { RoomListReply } from '../../lobby/rooms/TableListInfo';
import { tableTypes } from '../../protocol/gameFacts';
import { loadContent } from '../../shell/loading/loadContent';
import { spinner } from '../../shell/loading/spinner';
import { ownName } from '../../shell/people/ownLooks';
import { bonusRibbon } from '../../table/quickPay';
import { type HundredTableListItem, hundredTableListItem, ROOM_CARD } from './HundredTableListItem';
import { RANK_WIDTH, type WeeklyRank, weeklyRank } from './weeklyRank';

interface ListParts {
  cover: Node;
  topRow: Node;
  chipsLabel: Label;
  rooms: Node;
  cards: Node;
  rank: WeeklyRank;
  miniLoading: Node;
}

const TOP = 43;
const LOWER = -34;
const LEAST_MARGIN = 16;
/** Room is kept for so many until the server tells. */
const USUAL_ROOMS = 3;
/** As high as cards and winners get. */
const HIGHEST = 484;

/** Of so many rooms' cards, which share what the winners leave. */
function cardScale(count: number): number {
  // On a display 1280 wide, 1280 - 262 - 48 leaves 970. Three cards would fit at 970 / 750 = 1.29,
  // but the height allows only 484 / 440 = 1.1, so 1.1 it is. Five cards are bound by the width:
  // 970 / 1250 = 0.776.
  const room = display.width - RANK_WIDTH - 3 * LEAST_MARGIN;
  return Math.min(HIGHEST / ROOM_CARD.height, room / (count * ROOM_CARD.width));
}

/** The rooms of the Korrin game for a hundred, beside the week's biggest winners. */
export class HundredTableList extends SlidingRooms<ListParts> {
  protected override readonly ease = { arriving: easing.backOut, leaving: easing.backIn };
  private readonly items: HundredTableListItem[] = [];
  /**
   * Lets `places` give sensible positions for the first slide, which starts before a reply has set
   * the real number.
   */
  private count = USUAL_ROOMS;

  override onEnable(): void {
    const query = { gameType: games.korrinHundred.serverKey, tableType: tableTypes.KORRIN_HUNDRED };
    super.onEnable();
    g.enterGameFrom = 'hundredTablelist';
    loadContent(this.parts.miniLoading, (show) => {
      const { done, failed } = show((reply: RoomListReply) => this.showRooms(reply));
      // When cards from an earlier visit are still there, a failure is passed over and they stay
      // in view. `failed` is only called when there is nothing to show.
      g.tableListInfo.getTableListData(query, done, (reply) => this.items.length > 0 || failed(reply));
    });
    this.parts.rank.load(query);
    this.playShowAnim();
  }

  onReturnClick(): void {
    // A second tap while the list is on its way out would otherwise play the sound and start the
    // hiding again.
    if (this.isLeaving) return;
    g.audio.playSound('SCENE_SWITCH');
    this.playHideAnim();
  }

  onQuickPayClick(): void {
    if (!g.isReviewEnv) g.ui.showWindow('FadaView', { isFromPackage: true });
  }

  /** Without any the old ones stay. */
  private showRooms({ online }: RoomListReply): void {
    const rooms = online[0]?.info ?? [];
    if (rooms.length === 0) return;
    // `splice` takes the surplus cards out of `items` and hands them over to be destroyed. With
    // fewer cards than rooms it yields none, and `addCard` makes up the difference below.
    for (const { node } of this.items.splice(rooms.length)) node.destroy();
    rooms.forEach((room, i) => {
      const item = this.items[i] ?? this.addCard(i);
      item.setData(room);
      // Centres the row around 0: three rooms stand at -250, 0 and 250, two at -125 and 125. The
      // scale of `cards` is applied on top.
      item.node.x = (i - (rooms.length - 1) / 2) * ROOM_CARD.width;
    });
    this.count = rooms.length;
    this.parts.cards.scale = cardScale(this.count);
    // A new count moves the resting places, so the parts slide to them. A reply that comes during
    // leaving must not bring the list back.
    if (!this.isLeaving) this.slideIn();
  }

  private addCard(place: number): HundredTableListItem {
    const item = hundredTableListItem(place);
    this.items.push(item);
    this.parts.cards.addChild(item.node);
    return item;
  }

  /** Winners and rooms side by side, with the same room around both. */
  private get places(): { rank: number; rooms: number } {
    // With three cards at 1280 the width is 825 and each of the three margins (1280 - 262 - 825) /
    // 3 = 64.3. That puts the winners at about -444.7 and the rooms at about 163.2, both measured
    // from the middle of the display.
    const width = this.count * ROOM_CARD.width * cardScale(this.count);
    const margin = (display.width - RANK_WIDTH - width) / 3;
    const edge = display.width / 2;
    return { rank: -edge + margin + RANK_WIDTH / 2, rooms: edge - margin - width / 2 };
  }

  protected slidingParts(): Sliding[] {
    const { topRow, rooms, rank } = this.parts;
    const { width, height } = display;
    const places = this.places;
    return [
      { node: topRow, rest: { x: 0, y: height / 2 - TOP }, away: { x: 0, y: height / 2 + 80 } },
      { node: rank.node, rest: { x: places.rank, y: LOWER }, away: { x: -width / 2 - RANK_WIDTH, y: LOWER } },
      { node: rooms, rest: { x: places.rooms, y: LOWER }, away: { x: width, y: LOWER } },
    ];
  }
}

/** As the lobby holds it, hidden. */
export function hundredTableList(): HundredTableList {
  const { width, height } = display;
  const left = -width / 2;
  const cover = picture('rooms/shade', { name: 'cover', width, height }).node;
  const cards = new Node({ name: 'room_cards' });
  const miniLoading = spinner();
  const rooms = new Node({ name: 'room_area', y: LOWER, children: [cards, miniLoading] });
  // The height of the winners is fixed here for the usual number of rooms and doesn't follow when
  // more rooms shrink the cards.
  const rank = weeklyRank(ROOM_CARD.height * cardScale(USUAL_ROOMS));
  const look = { size: 19, color: COLOR.light, align: 'left', maxWidth: 210, keepsSize: true } as const;
  const icon = 'texture/lobby/lobby_chips_icon';
  const chips = pill({ name: 'chips', x: left + 156, y: -8, width: 136, height: 30, size: 21, icon });
  const listTitle = goldTitle('Korrin 100', { size: 37 });
  const topRow = new Node({
    name: 'top_row',
    children: [
      picture('rooms/top', { name: 'top_bg', width, height: 86 }),
      roundButton({
        name: 'base_list_return_btn',
        icon: 'icon/back',
        x: left + 44,
        y: 7,
        // `list` is only declared further down. That works because the handler reads it at the
        // click, long after it has been assigned.
        click: () => list.onReturnClick(),
      }),
      ownName(text('', { name: 'own_name', x: left + 92, y: 23, ...look })),
      chips,
      new Node({ name: 'title', y: 7, children: [listTitle, ...titleEnds(listTitle)] }),
      picture('kit/round-green', {
        name: 'base_list_quick_pay_btn',
        x: -left - 44,
        y: 7,
        components: [new Button({ click: () => list.onQuickPayClick() })],
        children: [picture('icon/plus', { width: 60, height: 60 }), ...bonusRibbon({ x: 0, y: -26 })],
      }),
    ],
  });
  const list = new HundredTableList({
    cover,
    topRow,
    chipsLabel: chips.get('label').component(Label),
    rooms,
    cards,
    rank,
    miniLoading,
  });
  const children = [cover, rooms, rank, topRow];
  new Node({ name: 'hundred_table_list_node', active: false, components: [list], children });
  return list;
}
