import { g } from '../../../core/context';
import { VindleNewGuideDef } from '../../../lobby/guide';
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
    const { vindleGuide } = g;
    const { SHOW_ROOM_GUIDE, TABLE_LIST_RETURN_CLICK } = VindleNewGuideDef;
    if (vindleGuide?.getCurStep() === SHOW_ROOM_GUIDE) vindleGuide.updateStep(TABLE_LIST_RETURN_CLICK);
  }
}
