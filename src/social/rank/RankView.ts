import { g } from '../../core/context';
import type { Node } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { openPlayer } from '../../shell/openPlayer';
import { followOwnLooks, ownLooks } from '../../shell/people/ownLooks';
import { WindowView } from '../../shell/windows/WindowView';
import type { Podium } from './Podium';
import type { OwnPlace, RankEntry, RankReply, RankType } from './RankInfo';
import { type RankRow, rankItem } from './rankItem';

export interface RankParts {
  podium: Podium;
  lists: Readonly<Record<RankType, LongList<RankRow>>>;
  /** Where the own line stands. */
  own: Node;
  loading: Node;
}

export const RANKINGS: readonly { type: RankType; tab: string; note: string }[] = [
  {
    type: 'wealth',
    tab: 'Ranking chip',
    note: '1. Peringkat dengan jumlah total chip\n2. Ranking penyegaran waktu nyata',
  },
  {
    type: 'uptrend',
    tab: 'Ranking menang',
    note: '1. Peringkat dengan chip yang menang\n2. Ranking penyegaran waktu nyata',
  },
];

const ON_PODIUM = 3;
const IN_LOBBY = 1;

/** The world's richest players and the best winners: three on a podium, the others below, and where one stands oneself. */
export class RankView extends WindowView {
  private shown: RankType = 'wealth';
  private readonly replies: Partial<Record<RankType, RankReply>> = {};

  constructor(private readonly parts: RankParts) {
    super();
  }

  override onLoad(): void {
    followOwnLooks(this, () => this.showSelected());
    this.onSelectTopTab(0);
  }

  onSelectTopTab(index: number): void {
    const { type } = RANKINGS[index]!;
    this.shown = type;
    for (const [each, list] of Object.entries(this.parts.lists)) list.node.active = each === type;
    const known = g.rankInfo.knownData(type);
    if (known) this.fill(type, known);
    else this.showSelected();
    loadContent(
      this.parts.loading,
      (show) =>
        !this.replies[type] &&
        g.rankInfo.getRankData(
          { type, rank: 'world' },
          show((reply) => this.fill(type, reply)),
        ),
      type,
    );
  }

  openPodiumPlace(index: number): void {
    const entry = this.replies[this.shown]?.data[index];
    if (entry) openPlayer(entry);
  }

  private fill(type: RankType, reply: RankReply): void {
    if (this.replies[type] !== reply) {
      const followers = reply.data.slice(ON_PODIUM);
      this.parts.lists[type].show(followers.map((entry, i) => ({ ...entry, place: String(i + 1 + ON_PODIUM) })));
    }
    this.replies[type] = reply;
    this.showSelected();
  }

  private showSelected(): void {
    const { podium, own } = this.parts;
    const reply = this.replies[this.shown];
    podium.show(reply?.data ?? [], RANKINGS.find(({ type }) => type === this.shown)!.note);
    own.removeAllChildren();
    if (reply?.my_info) own.addChild(ownLine(reply.my_info));
  }
}

function ownLine({ rank, value }: OwnPlace): Node {
  const { uid } = g.user;
  const { name, gender, pic } = ownLooks();
  const place = rank === -1 ? '-' : String(rank);
  const line = { uid, name, gender, mPic: pic, sPic: pic, value, place, status: IN_LOBBY, isOwn: true };
  return rankItem(line, () => openPlayer(line));
}

export function rankRow(row: RankRow): Node {
  return rankItem(row, () => openPlayer(row satisfies RankEntry));
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    RankView: undefined;
  }
}
