/*
 * Fits the shared task logic of TaskItem to a featured task on a card of fixed size. A click goes
 * to onBtnClick of the base class, which calls go or claim here; the claim's reply runs through
 * collect, which ends in settled once the reward is gone.
 */
import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { whileHere } from '../../core/http/whileHere';
import { Node } from '../../engine';
import { text } from '../../kit';
import { claimFeatured, type FeaturedTask } from './TaskInfo';
import { TaskItem } from './TaskItem';
import { taskChildren, taskParts } from './taskParts';
import { go } from './taskWays';

const SIZE = { width: 170, height: 250 };

/** A featured task on its card. */
export class FeaturedTaskItem extends TaskItem<FeaturedTask> {
  setData(task: FeaturedTask): void {
    this.draw(task);
  }

  protected override go(task: FeaturedTask): void {
    // This calls the imported function, not the method itself.
    go(task);
  }

  protected override settled({ taskId }: FeaturedTask): void {
    // For the type 'featured', NewTaskView loads the featured page again.
    g.eventCenter.emit(DataBeanEvent.EVT_TASK_CENTER_RED_DOT, { type: 'featured', taskId });
  }

  protected override claim(task: FeaturedTask): void {
    claimFeatured.send(
      { taskId: task.taskId },
      whileHere(this, { done: ({ getStatus }) => this.collect(task, getStatus) }),
    );
  }
}

export function featuredTaskItem(task: FeaturedTask): FeaturedTaskItem {
  const parts = taskParts({
    ...SIZE,
    icon: { x: 0, y: 82 },
    desc: text('', { name: 'desc', y: 23, size: 17, lineHeight: 20, wrapWidth: 148 }),
    descHeight: 60,
    bar: { x: 0, y: -17, width: 140 },
    reward: { x: -32, y: -46 },
    button: { x: 0, y: -91, width: 136 },
    // item is declared further down; that works because the arrow reads it only at a click, after
    // the assignment.
    click: () => item.onBtnClick(),
  });
  const item = new FeaturedTaskItem(parts);
  new Node({ name: 'FeaturedTaskItem', ...SIZE, components: [item], children: taskChildren(parts) });
  item.setData(task);
  return item;
}
