import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/hear';
import { hoursMinutesSeconds } from '../../core/helpers/CountDown';
import type { Label, Node } from '../../engine';
import { countUp } from '../../kit';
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

export interface ProfitParts {
  /** Becomes the shared picture, without its buttons. */
  background: Node;
  profit: Label;
  hands: Label;
  time: Label;
  date: Label;
}

const PICTURE = { width: 1280, height: 640 };

/** What the last visit to a table has won, to be proud of and to show to friends. */
export class LudraAppProfitView extends WindowView<Visit> {
  private winChips = 0;

  constructor(private readonly parts: ProfitParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [DataBeanEvent.UPLOAD_PROFIT_FEED]: ({ info }) => {
        g.shareInfo.share({ shareType: ShareType.SHARE_TYPE_PROFIT, profitPic: info?.url, profit: this.winChips });
      },
    });
  }

  override setParams({ winChips, playCount, playTime, time }: Visit): void {
    const { profit, hands, time: timeLabel, date } = this.parts;
    this.winChips = winChips;
    countUp(profit, winChips, (chips) => g.func.formatBigInt(chips));
    hands.text = `Set total: ${playCount}`;
    timeLabel.text = `Waktu: ${hoursMinutesSeconds(playTime)}`;
    date.text = `Tanggal: ${g.func.formatDate('yyyy-MM-dd', time * 1000)}`;
  }

  onShareClick(): void {
    const card = this.parts.background.clone();
    for (const button of ['btn_share', 'btn_close']) card.get(button).active = false;
    shareCard(card, PICTURE, (file) => g.native.uploadProfitFeed(file));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** What the last visit to a table won. */
    LudraAppProfitView: { winChips: number; playCount: number; playTime: number; time: number };
  }
}
