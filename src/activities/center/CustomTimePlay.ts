import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { ApiRequest, type FailedReply, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { num, type Shape } from '../../core/http/shape';
import type { TextKey } from '../../core/lang/textKeys';
import type { Button, Label, Node } from '../../engine';
import { clock } from '../../shared/clock';
import { whileLoading } from '../../shell/loading/whileLoading';
import { playNow } from '../../shell/playNow';
import type { Activity } from './ActCenterInfo';
import { ActivityPanel } from './ActivityPanel';
import type { ActivityPicture } from './ActivityPicture';

const Stage = { REACHED: 1, PAID: 2 } as const;
const Status = { PLAY: 0, CLAIM: 1, FINISHED: 2 } as const;

/** Some servers send a list, some a record in the order of its keys. */
const stageStates: Shape<number[]> = (value) => Object.values(value ?? {}).map(num);

const info = new ApiRequest({
  path: 'time_hand/info',
  reply: { playCount: num, btnStatus: num, rewardStatus: stageStates, startActivityTime: num, endActivityTime: num },
  otherwise: 'common.badNetworkForLoging',
});
const claim = new ApiRequest({
  path: 'time_hand/getReward',
  reply: { prize, btnStatus: num, rewardStatus: stageStates },
  otherwise: 'common.badNetworkForLoging',
});

export interface TimePlayParts {
  picture: ActivityPicture;
  /** Lies on the picture. */
  content: Node;
  stages: readonly { reached: Node; paid: Node }[];
  playCount: Label;
  button: Button;
  /** Stands in the button's place when the day's rewards are taken. */
  closing: Node;
  miniLoading: Node;
}

/** Rewards in three stages for playing; the stages are drawn on the operator's picture and marked here. */
export class CustomTimePlay extends ActivityPanel {
  private state?: ReplyOf<typeof info>;
  private activityId = 0;

  constructor(private readonly parts: TimePlayParts) {
    super();
  }

  override onLoad(): void {
    this.parts.content.active = false;
  }

  override onDestroy(): void {
    info.cancel();
    claim.cancel();
  }

  override loadData(then: () => void): void {
    const keep = (state: ReplyOf<typeof info>) => {
      this.state = state;
      then();
    };
    info.send({}, whileLoading(this.parts.miniLoading, keep));
  }

  override setData({ activityId, descPic }: Activity): void {
    this.activityId = activityId;
    this.parts.picture.show(descPic, () => {
      this.parts.content.active = true;
      this.draw();
    });
  }

  onGetRewardBtnClick(): void {
    if (this.state?.btnStatus === Status.CLAIM) this.claim();
    else if (this.isRunning) {
      g.ui.window.removeAllWindow();
      playNow();
    }
  }

  private get isRunning(): boolean {
    const { startActivityTime, endActivityTime } = this.state!;
    const now = clock.now() / 1000;
    return now >= startActivityTime && now <= endActivityTime;
  }

  private claim(): void {
    // a refusal means that an earlier answer was lost: see how things stand
    const refresh = (reply?: FailedReply) => reply && this.loadData(() => this.draw());
    claim.send(
      {},
      whileLoading(this.parts.miniLoading, (reply) => this.collect(reply), refresh),
    );
  }

  private collect({ btnStatus, rewardStatus, prize }: ReplyOf<typeof claim>): void {
    Object.assign(this.state!, { btnStatus, rewardStatus });
    this.draw();
    g.ui.showPrizeView(prize);
    if (btnStatus === Status.CLAIM) return;
    const { activityId } = this;
    g.eventCenter.emit(DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT, { activityId, type: 'reward' });
  }

  private draw(): void {
    const { stages, playCount, button, closing } = this.parts;
    const { btnStatus, rewardStatus } = this.state!;
    for (const [i, { reached, paid }] of stages.entries()) {
      reached.active = rewardStatus[i] === Stage.REACHED;
      paid.active = rewardStatus[i] === Stage.PAID;
    }
    playCount.text = this.state!.playCount;
    const canPlay = btnStatus === Status.PLAY && this.isRunning;
    const label: TextKey = canPlay ? 'activityCenter.goToPlay' : 'activityCenter.getReward';
    button.label.text = g.lang.getContent(label);
    button.interactable = btnStatus === Status.CLAIM || (canPlay && !g.isSelfSit);
    button.node.active = btnStatus !== Status.FINISHED;
    closing.active = btnStatus === Status.FINISHED;
  }
}
