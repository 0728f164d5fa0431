import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import type { RequestCallbacks } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { num, type Shape } from '../../core/http/shape';
import type { Button, Label, Node } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { whileLoading } from '../../shell/loading/whileLoading';
import type { Activity } from './ActCenterInfo';
import { ActivityPanel } from './ActivityPanel';
import type { ActivityPicture } from './ActivityPicture';

const Stage = { REACHED: 1, PAID: 2 } as const;
/** What the button of such a panel is for. */
export const StageButton = { GO_ON: 0, CLAIM: 1, FINISHED: 2 } as const;

/** Some servers send a list, some a record in the order of its keys. */
const stageStates: Shape<number[]> = (value) => Object.values(value ?? {}).map(num);

export const stageShape = { btnStatus: num, rewardStatus: stageStates };
export const claimShape = { ...stageShape, prize };

interface StageState {
  btnStatus: number;
  rewardStatus: readonly number[];
}

interface Request<Reply> {
  send(fields: Record<never, never>, callbacks: RequestCallbacks<Reply>): void;
}

export interface StagePanelParts {
  picture: ActivityPicture;
  /** Lies on the picture. */
  content: Node;
  stages: readonly { reached: Node; paid: Node }[];
  count: Label;
  button: Button;
  miniLoading: Node;
}

/** Rewards in three stages, which are drawn on the operator's picture and marked here. */
export abstract class StagePanel<
  State extends StageState,
  Parts extends StagePanelParts = StagePanelParts,
> extends ActivityPanel {
  private state?: State;
  private activityId = 0;

  constructor(
    protected readonly parts: Parts,
    private readonly info: Request<State>,
    private readonly claimRequest: Request<StageState>,
  ) {
    super();
  }

  /** How far the player is. */
  protected abstract countOf(state: State): number;
  protected abstract drawButton(state: State): void;
  /** Leads to where the next stage can be reached. */
  protected abstract goOn(state: State): void;

  override onLoad(): void {
    this.parts.content.active = false;
  }

  override loadData(then: () => void): void {
    const keep = (state: State) => {
      this.state = state;
      then();
    };
    loadContent(this.parts.miniLoading, (show) => this.info.send({}, show(keep)));
  }

  override setData({ activityId, descPic }: Activity): void {
    this.activityId = activityId;
    this.parts.picture.show(descPic, () => {
      this.parts.content.active = true;
      this.draw();
    });
  }

  onGetRewardBtnClick(): void {
    if (this.state?.btnStatus === StageButton.CLAIM) this.claim();
    else if (this.state) this.goOn(this.state);
  }

  private claim(): void {
    this.claimRequest.send(
      {},
      whileLoading(this.parts.miniLoading, (reply) => this.collect(reply)),
    );
  }

  private collect({ btnStatus, rewardStatus }: StageState): void {
    Object.assign(this.state!, { btnStatus, rewardStatus });
    this.draw();
    if (btnStatus === StageButton.CLAIM) return;
    const { activityId } = this;
    g.eventCenter.emit(DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT, { activityId, type: 'reward' });
  }

  private draw(): void {
    const state = this.state!;
    for (const [i, { reached, paid }] of this.parts.stages.entries()) {
      reached.active = state.rewardStatus[i] === Stage.REACHED;
      paid.active = state.rewardStatus[i] === Stage.PAID;
    }
    this.parts.count.text = this.countOf(state);
    this.drawButton(state);
  }
}
