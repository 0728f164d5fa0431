/*
 * Loads the week's ranking and shows it as a long list with a separate row for the own player at
 * the foot. `load` runs the request behind the spinner and leads to `show`, which fills both. The
 * two share `rankRow`: list rows are numbered by their index, while the own row takes its place
 * from the reply.
 */
import { g } from '../../core/context';
import { Component, display, Node, Shape } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import type { RoomListQuery, WeeklyRankReply } from '../../lobby/rooms/TableListInfo';
import { type LongList, longList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { spinner } from '../../shell/loading/spinner';
import { ownLooks } from '../../shell/people/ownLooks';
import { playerHead } from '../../shell/pictures/playerHead';

type Winner = WeeklyRankReply['rank'][number];

export const RANK_WIDTH = 262;
const ROW = { width: RANK_WIDTH - 26, height: 58 };
const HEAD = 56;
const FOOT = 82;
/**
 * In the order of the places, first to third: `rankRow` looks them up with the place less 1.
 */
const MEDALS = [0xf2b02b, 0xa9b4c6, 0xc9793c];
const NOT_RANKED = -1;
const NOBODY = '--';

/** This week's biggest winners, and the own player's place below them. */
export class WeeklyRank extends Component {
  constructor(
    private readonly list: LongList<Winner>,
    private readonly ownRow: Node,
    private readonly miniLoading: Node,
  ) {
    super();
  }

  load(query: RoomListQuery): void {
    loadContent(this.miniLoading, (show) => {
      const { done, failed } = show((reply: WeeklyRankReply) => this.show(reply));
      g.tableListInfo.getTableListtWeeklyRankData(query, done, failed);
    });
  }

  private show({ rank, user }: WeeklyRankReply): void {
    this.list.show(rank);
    // Done before the check for `user`, so that an own row from an earlier reply doesn't outlive
    // one that names no user.
    this.ownRow.removeAllChildren();
    if (!user) return;
    // the list may be a day old
    const { name, gender, pic } = ownLooks();
    // The own looks come after the spread and so replace name, gender and picture of the reply;
    // uid, winnings and rank stay.
    this.ownRow.addChild(rankRow({ ...user, name, gender, sPic: pic }, placeOf(user), true));
  }
}

/** The server counts the own place from 1, as the rows are numbered. */
const placeOf = ({ rank }: Winner): string => (rank === NOT_RANKED ? NOBODY : String(Math.max(1, rank)));

function rankRow({ name, uid, winChips, gender, sPic }: Winner, place: string, isOwn = false): Node {
  // Place '1' finds the first medal, while '4' lies past the end and gives undefined, which means
  // a plain number. The own row gets no medal even on the first three places.
  const medal = isOwn ? undefined : MEDALS[Number(place) - 1];
  const look = new Shape({ kind: 'circle', radius: 15, fill: medal ?? 0, line: { width: 2.5, color: COLOR.white } });
  const words = { x: -32, align: 'left' } as const;
  return new Node({
    name: 'HundredTableListWeeklyRankItem',
    children: [
      frame(isOwn ? 'row-on' : 'row', ROW.width, ROW.height - 8),
      ...(medal === undefined ? [] : [new Node({ name: 'medal', x: -97, components: [look] })]),
      title(place, { x: -97, size: 21, color: medal === undefined ? COLOR.inkSoft : COLOR.white, maxWidth: 36 }),
      playerHead({ gender, pic: sPic, size: 42, x: -58 }),
      text(name || uid, { ...words, y: 11, size: 18, maxWidth: 140, keepsSize: true }),
      title(`+${g.func.formatBigInt(winChips)}`, { ...words, y: -11, size: 20, color: COLOR.amount }),
    ],
  });
}

export function weeklyRank(height: number): WeeklyRank {
  // Head and foot differ in height, so the middle of the space between them lies (82 - 56) / 2 =
  // 13 above the panel's middle. The spinner stands there too.
  const place = { y: (FOOT - HEAD) / 2 };
  // The height is rounded to whole rows, so that none is cut off at rest: for a panel of 484, (484
  // - 56 - 82) / 58 = 5.97 becomes 6 rows, or 348.
  const list = longList<Winner>({
    name: 'rank_list',
    ...place,
    width: ROW.width + 8,
    height: Math.round((height - HEAD - FOOT) / ROW.height) * ROW.height,
    pitch: ROW.height,
    row: (winner, i) => rankRow(winner, String(i + 1)),
  });
  // The middle of the foot: at a height of 484 this is -201, halfway between -242 and -160.
  const ownRow = new Node({ name: 'own_rank', y: (FOOT - height) / 2 });
  const miniLoading = spinner(place);
  const rank = new WeeklyRank(list, ownRow, miniLoading);
  new Node({
    name: 'hunred_table_list_rank_bg',
    width: RANK_WIDTH,
    height: display.height,
    components: [rank],
    children: [
      frame('panel', RANK_WIDTH, height),
      frame('paper', RANK_WIDTH - 16, height - 16),
      title('Pemenang minggu ini', { y: height / 2 - 34, size: 22, color: COLOR.tabOn, maxWidth: RANK_WIDTH - 40 }),
      list,
      ownRow,
      miniLoading,
    ],
  });
  return rank;
}
