import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { hoursMinutesSeconds } from '../../core/helpers/CountDown';
import { formatDate } from '../../core/helpers/formatDate';
import type { Label, Node, Sprite } from '../../engine';
import { countUp } from '../../kit';
import { formatBigInt } from '../../shared/amounts';
import { ShareType } from '../../shell/sharing/ShareInfo';
import { WindowView } from '../../shell/windows/WindowView';
import { shareCard } from '../shareCard';

interface Visit {
  winChips: number;
  /** Hands played. */
  playCount: number;
  /** Seconds at the table. */
  playTime: number;
  /** Unix time in seconds. */
  time: number;
}

/** Who has won, how much, in how many hands and how long. */
export interface ProfitCard {
  node: Node;
  head: Sprite;
  profit: Label;
  hands: Label;
  time: Label;
  date: Label;
}

const PICTURE = { width: 1280, height: 640 };

/** What the last visit to a table has won, to be proud of and to show to friends. */
export class LudraAppProfitView extends WindowView<Visit> {
  private visit!: Visit;

  constructor(
    private readonly card: ProfitCard,
    /** Another one, for the picture. */
    private readonly makeCard: () => ProfitCard,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [DataBeanEvent.UPLOAD_PROFIT_FEED]: ({ info }) => {
        g.shareInfo.share({
          shareType: ShareType.SHARE_TYPE_PROFIT,
          profitPic: info?.url,
          profit: this.visit.winChips,
        });
      },
    });
  }

  override setParams(visit: Visit): void {
    this.visit = visit;
    fill(this.card, visit);
    countUp(this.card.profit, visit.winChips, formatBigInt);
  }

  onShareClick(): void {
    const copy = this.makeCard();
    fill(copy, this.visit);
    copy.head.setPicture(this.card.head.shown);
    shareCard(copy.node, PICTURE, (file) => g.native.uploadProfitFeed(file));
  }
}

function fill(card: ProfitCard, { winChips, playCount, playTime, time }: Visit): void {
  card.profit.text = formatBigInt(winChips);
  card.hands.text = `Set total: ${playCount}`;
  card.time.text = `Waktu: ${hoursMinutesSeconds(playTime)}`;
  card.date.text = `Tanggal: ${formatDate('yyyy-MM-dd', time * 1000)}`;
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** What the last visit to a table won. */
    LudraAppProfitView: { winChips: number; playCount: number; playTime: number; time: number };
  }
}
