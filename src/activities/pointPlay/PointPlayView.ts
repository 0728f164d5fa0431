import { g } from '../../core/context';
import type { Label, Node } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import type { TimeLeft } from '../../shell/TimeLeft';
import { WindowView } from '../../shell/windows/WindowView';
import { activityTime } from '../activityTime';
import { BEYOND } from './PointPlayViewItem';
import {
  type PointPlayMore,
  type PointPlayRow,
  type PointPlayState,
  pointPlayMore,
  switchPointPlay,
} from './pointPlay';

export interface PointPlayParts {
  ranking: LongList<PointPlayRow>;
  period: Label;
  timeLeft: TimeLeft;
  own: Readonly<Record<'rank' | 'point' | 'prize' | 'playCount', Label>>;
  miniLoading: Node;
}

/** Who has played most since the activity began, and where one stands oneself. */
export class PointPlayView extends WindowView {
  private helpPic = '';

  constructor(private readonly parts: PointPlayParts) {
    super();
  }

  override onLoad(): void {
    loadContent(this.parts.miniLoading, (show) =>
      pointPlayMore.send(
        {},
        show((state) => this.show(state)),
      ),
    );
  }

  onHelpClick(): void {
    g.ui.showWindow('PointPlayHelpView', { url: this.helpPic, isParentShow: true });
  }

  private show(state: PointPlayMore): void {
    const { ranking, period } = this.parts;
    this.helpPic = state.helpPic;
    ranking.show(state.rank);
    period.text = activityTime(state);
    this.parts.timeLeft.countFrom(state.leftTime);
    this.setUserInfo(state.user);
    if (state.isOpen === 0) switchPointPlay(0);
  }

  private setUserInfo(user: PointPlayState['user']): void {
    if (!user) return;
    const { own } = this.parts;
    own.rank.text = user.rank === -1 ? BEYOND : user.rank;
    own.point.text = user.point;
    own.prize.text = g.func.formatBigInt(user.reword.chips);
    own.playCount.text = user.playCount;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    PointPlayView: undefined;
  }
}
