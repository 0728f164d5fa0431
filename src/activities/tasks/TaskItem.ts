import { g } from '../../core/context';
import { type Button, Component, type Label, type Node, type ProgressBar, Sprite } from '../../engine';
import { changeTone } from '../../kit';
import type { RemotePicture } from '../../shell/pictures/RemotePicture';
import { type FeaturedTask, TaskStatus } from './TaskInfo';
import { rewardLook } from './taskLooks';
import { canGo } from './taskWays';

export interface TaskItemParts {
  background: Sprite;
  icon: RemotePicture;
  desc: Label;
  /** Longer texts shrink to it. */
  descHeight: number;
  bar: ProgressBar;
  progress: Label;
  rewardIcon: Sprite;
  rewardLabel: Label;
  button: Button;
  /** Stands in the button's place once the reward has been taken. */
  done: Node;
}

/** A task with its progress, what it brings, and one button: to the game, or for the reward. */
export abstract class TaskItem<Task extends FeaturedTask> extends Component {
  protected task?: Task;

  constructor(protected readonly parts: TaskItemParts) {
    super();
  }

  protected abstract claim(task: Task): void;
  protected abstract go(task: Task): void;
  /** Nothing is left to take here. */
  protected abstract settled(task: Task): void;

  protected draw(task: Task): void {
    const { icon, desc, descHeight, bar, progress, rewardIcon, rewardLabel } = this.parts;
    this.task = task;
    desc.text = task.desc;
    desc.node.scale = Math.min(1, descHeight / desc.node.height);
    icon.show(task.icon, task.icon ? '' : 'icon/task');
    bar.progress = task.finish / task.goal;
    progress.text = `${task.finish} / ${task.goal}`;
    const { picture, amount } = rewardLook(task.reward);
    rewardIcon.setPicture(picture);
    rewardLabel.text = amount;
    this.drawStatus();
  }

  onBtnClick(): void {
    const { task } = this;
    if (task?.getStatus === TaskStatus.OPEN) this.go(task);
    else if (task?.getStatus === TaskStatus.CLAIMABLE) this.claim(task);
  }

  /** Perhaps more is left to take. */
  protected collect(task: Task, status: number): void {
    if (status !== TaskStatus.COLLECTED) return;
    // the tasks may have been read anew since the claim was sent
    if (this.task?.taskId === task.taskId) this.task.getStatus = TaskStatus.COLLECTED;
    this.drawStatus();
    this.settled(task);
  }

  private drawStatus(): void {
    const { background, bar, button, done } = this.parts;
    const { getStatus, action } = this.task!;
    const isOpen = getStatus === TaskStatus.OPEN;
    background.setPicture(getStatus === TaskStatus.CLAIMABLE ? 'kit/row-on' : 'kit/row');
    bar.bar.component(Sprite).setPicture(isOpen ? 'kit/progress-amber' : 'kit/progress-green');
    done.active = getStatus === TaskStatus.COLLECTED;
    button.node.active = !done.active;
    button.interactable = !isOpen || canGo(action);
    const go = action === 'pay' ? 'task.goToPay' : 'task.goToFinish';
    button.label.text = g.lang.getContent(isOpen ? go : 'task.getReward');
    changeTone(button, isOpen ? 'blue' : 'green', 'small');
  }
}
