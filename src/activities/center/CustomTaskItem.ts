import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { whileHere } from '../../core/http/whileHere';
import { Node, Sprite } from '../../engine';
import { text } from '../../kit';
import { clock } from '../../shared/clock';
import { chipPicture } from '../../shell/prizes/chipPiles';
import { ask, askToPlay } from '../askToPlay';
import { type FeaturedTask, TASK_REFUSALS, TaskStatus } from '../tasks/TaskInfo';
import { TaskItem, type TaskItemParts } from '../tasks/TaskItem';
import { taskChildren, taskParts } from '../tasks/taskParts';

export const CUSTOM_TASK_STEP = 92;
const SIZE = { width: 604, height: 84 };
const DESC_ROOM = 330;
/** Heaps of chips don't fill their pictures. */
const HEAP_SCALE = 1.2;
/** The windows have to be gone before another opens. */
const PAUSE = 100;

const claimReward = new ApiRequest(
  {
    path: 'activity_center_task_day/reward',
    fields: ['activityId', 'taskId'],
    isWish: true,
    reply: { reward: prize },
    codes: TASK_REFUSALS,
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }) => g.ui.showPrizeView(reward),
);

/** One task of an activity. */
class CustomTaskItem extends TaskItem<FeaturedTask> {
  constructor(
    parts: TaskItemParts,
    private readonly activityId: number,
    private readonly rewarded: () => void,
  ) {
    super(parts);
  }

  setData(task: FeaturedTask): void {
    this.draw(task);
    this.parts.progress.text = `${task.finish}/${task.goal}`;
    const { node } = this.parts.icon;
    const { chips } = task.reward;
    node.component(Sprite).setPicture(chips ? chipPicture(chips) : 'icon/task');
    node.scale = chips ? HEAP_SCALE : 1;
  }

  protected override go({ action }: FeaturedTask): void {
    if (action === 'redeem') ask(this, 'redeem.redeemGotoTips', toRedeem);
    else askToPlay(this, action);
  }

  protected override settled(): void {
    this.rewarded();
  }

  protected override claim(task: FeaturedTask): void {
    claimReward.send(
      { activityId: this.activityId, taskId: task.taskId },
      whileHere(this, { done: () => this.collect(task, TaskStatus.COLLECTED) }),
    );
  }
}

export function customTaskItem(task: FeaturedTask, activityId: number, rewarded: () => void): CustomTaskItem {
  const parts = taskParts({
    ...SIZE,
    icon: { x: -256, y: 0 },
    desc: text('', { name: 'desc', x: -206, y: 18, size: 17, lineHeight: 19, align: 'left', wrapWidth: DESC_ROOM }),
    descHeight: 39,
    bar: { x: -106, y: -17, width: 200 },
    reward: { x: 30, y: -16 },
    button: { x: 226, y: 0, width: 124 },
    click: () => item.onBtnClick(),
  });
  const item = new CustomTaskItem(parts, activityId, rewarded);
  new Node({ name: 'CustomTaskItem', ...SIZE, components: [item], children: taskChildren(parts) });
  item.setData(task);
  return item;
}

function toRedeem(): void {
  g.ui.window.removeAllWindow();
  clock.after(PAUSE, () => g.ui.showWindow('RedeemView'));
}
