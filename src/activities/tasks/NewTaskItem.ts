import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { whileHere } from '../../core/http/whileHere';
import { nowOwns } from '../../core/user/holdings';
import { Node } from '../../engine';
import { FRAME_ROOM, text } from '../../kit';
import type { DailyTask, TaskClaim } from './TaskInfo';
import { TaskItem } from './TaskItem';
import { taskChildren, taskParts } from './taskParts';
import { go } from './taskWays';

export const ROW_STEP = 106;
const SIZE = { width: 604, height: 96 };
const DESC_ROOM = 490;
/** Lists that give their rows a width count from the first row's upper edge. */
const HALF_ROW = 46;

/** A task in a list. Also stands in the lists of tasks for exchange tickets. */
export class NewTaskItem extends TaskItem<DailyTask> {
  private width = SIZE.width;

  /** Without a width the row is as wide as the task centre's list; without a task it only moves. */
  setData(task: DailyTask | undefined, index: number, width?: number): void {
    if (task) {
      if (task.action !== 'exchange') this.node.y = -ROW_STEP * index;
      this.parts.desc.text = task.desc;
      this.draw(task);
    }
    if (width === undefined) return;
    this.widen(width);
    this.node.y = -ROW_STEP * index - HALF_ROW;
  }

  /** Everything keeps its distance from the row's ends. */
  private widen(width: number): void {
    const { background, icon, desc, bar, rewardIcon, rewardLabel, button, done } = this.parts;
    const more = (width - this.width) / 2;
    this.width = width;
    background.node.width = width + FRAME_ROOM * 2;
    for (const { node } of [icon, desc, bar, rewardIcon, rewardLabel]) node.x -= more;
    for (const node of [button.node, done]) node.x += more;
  }

  protected override go(task: DailyTask): void {
    go(task);
  }

  protected override settled({ type, taskId }: DailyTask): void {
    g.eventCenter.emit(DataBeanEvent.EVT_TASK_CENTER_RED_DOT, { type, taskId });
  }

  protected override claim(task: DailyTask): void {
    g.taskInfo.getTaskRewardData(
      task,
      whileHere(this, {
        done: (reply) => {
          this.collect(task, reply.getStatus);
          if (task.action === 'exchange') takeTickets(reply);
        },
        failed: (reply) => this.refused(task, reply),
      }),
    );
  }
}

export function newTaskItem(): NewTaskItem {
  const parts = taskParts({
    ...SIZE,
    icon: { x: -258, y: 0 },
    desc: text('', { name: 'desc', x: -210, y: 26, size: 20, align: 'left', maxWidth: DESC_ROOM }),
    bar: { x: -108, y: -16, width: 200 },
    reward: { x: 30, y: -15 },
    button: { x: 226, y: 0, width: 124 },
    click: () => item.onBtnClick(),
  });
  const item = new NewTaskItem(parts);
  new Node({ name: 'NewTaskItem', ...SIZE, components: [item], children: taskChildren(parts) });
  return item;
}

function takeTickets({ ticket }: TaskClaim): void {
  if (ticket) nowOwns({ ticket });
  g.eventCenter.emit(LobbyBeanEvent.UPDATE_EXCHANGE_TASK_LIST);
}

declare module '../../core/events' {
  interface Events {
    /** A reward was taken: the task's group, or whose it was among the featured ones. */
    'DataBeanEvent.EVT_TASK_CENTER_RED_DOT': { type: string; taskId?: number; boxId?: number };
  }
}
