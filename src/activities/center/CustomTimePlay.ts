import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { num } from '../../core/http/shape';
import type { Node } from '../../engine';
import { clock } from '../../shared/clock';
import { playNow } from '../../shell/playNow';
import { REFUSALS } from '../refusals';
import { claimShape, StageButton, StagePanel, type StagePanelParts, stageShape } from './StagePanel';

const info = new ApiRequest({
  path: 'time_hand/info',
  reply: { ...stageShape, playCount: num, startActivityTime: num, endActivityTime: num },
  otherwise: 'common.badNetworkForLoging',
});
const claim = new ApiRequest(
  {
    path: 'time_hand/getReward',
    isWish: true,
    reply: claimShape,
    codes: REFUSALS,
    otherwise: 'common.badNetworkForLoging',
  },
  ({ prize }) => g.ui.showPrizeView(prize),
);

type State = ReplyOf<typeof info>;

export interface TimePlayParts extends StagePanelParts {
  /** Stands in the button's place when the day's rewards are taken. */
  closing: Node;
}

/** Rewards for the hands of a day. */
export class CustomTimePlay extends StagePanel<State, TimePlayParts> {
  constructor(parts: TimePlayParts) {
    super(parts, info, claim);
  }

  protected override countOf({ playCount }: State): number {
    return playCount;
  }

  protected override goOn(state: State): void {
    if (!isRunning(state)) return;
    g.ui.window.removeAllWindow();
    playNow();
  }

  protected override drawButton(state: State): void {
    const { button, closing } = this.parts;
    const { btnStatus } = state;
    const canPlay = btnStatus === StageButton.GO_ON && isRunning(state);
    button.label.text = g.lang.getContent(canPlay ? 'activityCenter.goToPlay' : 'activityCenter.getReward');
    button.interactable = btnStatus === StageButton.CLAIM || (canPlay && !g.isSelfSit);
    button.node.active = btnStatus !== StageButton.FINISHED;
    closing.active = btnStatus === StageButton.FINISHED;
  }
}

function isRunning({ startActivityTime, endActivityTime }: State): boolean {
  const now = clock.now() / 1000;
  return now >= startActivityTime && now <= endActivityTime;
}
