import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, type Shape, str } from '../../core/http/shape';
import type { Label, Node, RichText, ScrollView } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { activityTime } from '../activityTime';
import { type FeaturedTask, rewardText, TaskStatus } from '../tasks/TaskInfo';
import type { Activity } from './ActCenterInfo';
import { ActivityPanel } from './ActivityPanel';
import type { ActivityPicture } from './ActivityPicture';
import { CUSTOM_TASK_STEP, customTaskItem } from './CustomTaskItem';

const sent = recordOf({
  taskId: str,
  reward: rewardText,
  desc: str,
  progress: num,
  goal: num,
  rewardStatus: num,
  action: str,
});

/** These tasks come with other names for the same things. */
const task: Shape<FeaturedTask> = (value) => {
  const { progress, rewardStatus, ...rest } = sent(value);
  return { ...rest, finish: progress, getStatus: rewardStatus, icon: '' };
};

const info = new ApiRequest({
  path: 'activity_center_task_day/info',
  fields: ['activityId', 'packageName'],
  reply: { task: listOf(task), descPic: str, startActivityTime: num, endActivityTime: num, taskActivityDesc: str },
  otherwise: 'common.badNetworkForLoging',
});

export interface CustomTaskParts {
  picture: ActivityPicture;
  scrollView: ScrollView;
  time: Label;
  rules: RichText;
  /** Everything but the list. */
  content: Node;
  miniLoading: Node;
}

/** Tasks of an activity that runs for some days. */
export class CustomTask extends ActivityPanel {
  private tasks: readonly FeaturedTask[] = [];

  constructor(private readonly parts: CustomTaskParts) {
    super();
  }

  override onLoad(): void {
    this.parts.content.active = false;
  }

  override setData({ activityId }: Activity): void {
    loadContent(this.parts.miniLoading, (show) =>
      info.send(
        { activityId, packageName: g.func.getPackage() },
        show((reply) => this.build(reply, activityId)),
      ),
    );
  }

  private build(reply: ReplyOf<typeof info>, activityId: number): void {
    const { picture, scrollView, time, rules, content } = this.parts;
    const rows = scrollView.content.get('rows');
    this.tasks = reply.task;
    content.active = true;
    time.text = activityTime(reply);
    rules.text = reply.taskActivityDesc;
    if (reply.descPic) picture.show(reply.descPic);
    rows.removeAllChildren();
    scrollView.content.height = CUSTOM_TASK_STEP * reply.task.length;
    for (const [i, each] of reply.task.entries()) {
      const item = customTaskItem(each, activityId, () => this.onGetReward(activityId));
      item.node.y = -CUSTOM_TASK_STEP * i;
      rows.addChild(item.node);
    }
  }

  private onGetReward(activityId: number): void {
    if (this.tasks.some(({ getStatus }) => getStatus === TaskStatus.CLAIMABLE)) return;
    g.eventCenter.emit(DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT, { activityId, type: 'reward' });
  }
}
