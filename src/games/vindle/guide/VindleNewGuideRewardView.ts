import { g } from '../../../core/context';
import { WindowView } from '../../../shell/windows/WindowView';

/** Chips for who has let himself be shown the game. */
export class VindleNewGuideRewardView extends WindowView {
  onGetRewardClick(): void {
    g.guideInfo.getReward(() => this.close());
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
