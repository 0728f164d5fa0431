/*
 * Fits the shared task logic of TaskItem to a row in a list, for daily tasks and for those that
 * bring exchange tickets. The task's action decides which claim is sent, and a ticket claim also
 * makes the exchange list load again. The builder derives the positions from the row's width and
 * returns an item without data, so setData must follow.
 */
import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { whileHere } from '../../core/http/whileHere';
import { Node } from '../../engine';
import { text } from '../../kit';
import { claimDaily, claimExchange, type DailyTask } from './TaskInfo';
import { TaskItem } from './TaskItem';
import { taskChildren, taskParts } from './taskParts';
import { go } from './taskWays';

export const ROW_STEP = 106;
const HEIGHT = 96;

/** A task in a list. Also stands in the lists of tasks for exchange tickets. */
export class NewTaskItem extends TaskItem<DailyTask> {
  setData(task: DailyTask, index: number): void {
    // Rows are 96 high and 106 apart, which leaves a gap of 10; index 2 lies at y = -212.
    this.node.y = -ROW_STEP * index;
    this.draw(task);
  }

  protected override go(task: DailyTask): void {
    go(task);
  }

  protected override settled({ type, taskId }: DailyTask): void {
    g.eventCenter.emit(DataBeanEvent.EVT_TASK_CENTER_RED_DOT, { type, taskId });
  }

  protected override claim(task: DailyTask): void {
    // The action decides, not the type, since both kinds of task share this class.
    const isForTickets = task.action === 'exchange';
    (isForTickets ? claimExchange : claimDaily).send(
      { taskId: task.taskId },
      whileHere(this, {
        done: (reply) => {
          this.collect(task, reply.getStatus);
          // Sent for every reply to a ticket claim, even when collect finds that more is left to
          // take. It follows collect, so the row has its new state before the list is read again.
          if (isForTickets) g.eventCenter.emit(LobbyBeanEvent.UPDATE_EXCHANGE_TASK_LIST);
        },
      }),
    );
  }
}

/** In a wider row the progress has more room. */
export function newTaskItem(width: number): NewTaskItem {
  const [left, right] = [-width / 2, width / 2];
  // The other parts take up 404: a row of 800 gets a bar of 396, centred at -400 + 94 + 198 =
  // -108. The width must stay above 404 for any bar to remain.
  const bar = width - 404;
  const parts = taskParts({
    ...{ width, height: HEIGHT },
    icon: { x: left + 44, y: 0 },
    desc: text('', {
      name: 'desc',
      x: left + 92,
      y: 22,
      size: 19,
      lineHeight: 21,
      align: 'left',
      wrapWidth: width - 238,
    }),
    descHeight: 43,
    bar: { x: left + 94 + bar / 2, y: -16, width: bar },
    reward: { x: right - 272, y: -15 },
    button: { x: right - 76, y: 0, width: 124 },
    click: () => item.onBtnClick(),
  });
  const item = new NewTaskItem(parts);
  new Node({ name: 'NewTaskItem', width, height: HEIGHT, components: [item], children: taskChildren(parts) });
  return item;
}

declare module '../../core/events' {
  interface Events {
    /** A reward was taken: the task's group, or whose it was among the featured ones. */
    'DataBeanEvent.EVT_TASK_CENTER_RED_DOT': { type: string; taskId?: string; boxId?: string };
  }
}
