import { g } from '../../core/context';
import type { PrizeRecord } from '../../core/records';
import { delay, easing, type Node, scaleTo, sequence } from '../../engine';
import { ShareType } from '../../shell/sharing/ShareInfo';
import { WindowView } from '../../shell/windows/WindowView';
import type { HajraItem } from './HajraItem';
import { markResultsSeen } from './prayerRequests';

const CONTENT_AFTER = 0.7;

interface Results {
  item: readonly PrizeRecord[];
}

/** What ten prayers have brought. */
export class HajraResultView extends WindowView<Results> {
  constructor(private readonly parts: { content: Node; cells: readonly HajraItem[] }) {
    super();
  }

  override onLoad(): void {
    this.parts.content.active = false;
  }

  override setParams({ item }: Results): void {
    g.audio.playSound('SHOW_PRIZE');
    markResultsSeen.send({});
    for (const [i, cell] of this.parts.cells.entries()) {
      const prize = item[i];
      cell.node.active = prize !== undefined;
      if (!prize) continue;
      cell.setData(prize);
      if (prize.gift?.[0]) g.user.giftId = prize.gift[0].giftId;
    }
    this.scheduleOnce(() => this.showContent(), CONTENT_AFTER);
  }

  shareToFacebook(): void {
    g.shareInfo.share({ shareType: ShareType.SHARE_TYPE_HAJRA, imageName: String(g.user.uid) });
  }

  onConfirmClick(): void {
    this.close();
  }

  private showContent(): void {
    this.parts.content.active = true;
    for (const [i, { node }] of this.parts.cells.entries()) {
      node.scale = 0;
      node.run(sequence(delay(0.05 * i), scaleTo(0.18, 1).ease(easing.backOut)));
    }
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    HajraResultView: Results;
  }
}
