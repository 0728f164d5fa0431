import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import type { Button, Label, Node } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { playNow } from '../../shell/playNow';
import type { TimeLeft } from '../../shell/TimeLeft';
import { activityTime } from '../activityTime';
import type { Activity } from '../center/ActCenterInfo';
import { ActivityPanel } from '../center/ActivityPanel';
import type { ActivityPicture } from '../center/ActivityPicture';
import { customPointPlayItem } from './CustomPointPlayItem';
import { type PointPlayRow, type PointPlayState, pointPlayInfo, switchPointPlay } from './pointPlay';

export interface CustomPointPlayParts {
  picture: ActivityPicture;
  /** Lies on the picture. */
  content: Node;
  ranking: LongList<PointPlayRow>;
  /** The place of the own line. */
  own: Node;
  tip: Label;
  period: Label;
  timeLeft: TimeLeft;
  goButton: Button;
  miniLoading: Node;
}

/** The ranking's first places in the activity center, and the way to the tables. */
export class CustomPointPlay extends ActivityPanel {
  constructor(private readonly parts: CustomPointPlayParts) {
    super();
  }

  override onLoad(): void {
    this.parts.content.active = false;
  }

  override loadData(then: () => void): void {
    const fill = (state: PointPlayState) => {
      switchPointPlay(state.isOpen);
      this.initView(state);
      then();
    };
    loadContent(this.parts.miniLoading, (show) => pointPlayInfo.send({}, show(fill)));
  }

  override setData({ descPic }: Activity): void {
    this.parts.picture.show(descPic, () => {
      this.parts.content.active = true;
    });
  }

  onGoPlayClick(): void {
    g.ui.window.removeAllWindow();
    playNow();
  }

  onDetailClick(): void {
    g.ui.showWindow('PointPlayView');
  }

  private initView(state: PointPlayState): void {
    const { ranking, own, tip, period, goButton } = this.parts;
    ranking.show(state.rank);
    period.text = activityTime(state);
    tip.text = tipFor(state);
    this.parts.timeLeft.countFrom(state.leftTime);
    own.removeAllChildren();
    if (state.user) own.addChild(customPointPlayItem(state.user));
    const isOpen = state.isOpen === 1;
    goButton.label.text = g.lang.getContent(isOpen ? 'activityCenter.goToPlay' : 'task.hadGet');
    goButton.interactable = isOpen && g.curScene === 'Lobby';
  }
}

function tipFor({ rank, user }: PointPlayState): string {
  if (rank.length === 0 || !user) return g.lang.getContent('pointPlay.beFirst');
  if (user.rank === 1) return g.lang.getContent('pointPlay.onTop');
  return fillPlain(g.lang.getContent('pointPlay.toClimb'), { points: g.func.formatThousands(user.difference) });
}
