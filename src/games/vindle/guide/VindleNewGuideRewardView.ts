import { g } from '../../../core/context';
import { WindowView } from '../../../shell/windows/WindowView';

/** Chips for who has let himself be shown the game. */
export class VindleNewGuideRewardView extends WindowView {
  onGetRewardClick(): void {
    g.guideInfo.getReward((reward) => {
      if (this.isValid) this.close();
      g.ui.showPrizeView(reward);
    });
  }

  /** The tour waits for this window to go. */
  override onDestroy(): void {
    g.vindleGuide?.onLessonOver();
  }
}

declare module '../../../shell/windows/Windows' {
  interface Windows {
    VindleNewGuideRewardView: undefined;
  }
}
