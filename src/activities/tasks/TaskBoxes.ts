/*
 * Places reward boxes along a progress bar and handles touches on them. show pairs box i with spot
 * i, and touch, claim and settle rely on that same pairing. Pressing a claimable box sends the
 * claim at once, while pressing an open one shows its reward until release. The reply changes the
 * box's status in place and redraws its spot before the event tells others.
 */
import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { whileHere } from '../../core/http/whileHere';
import {
  Component,
  delay,
  type Label,
  moveTo,
  type Node,
  type ProgressBar,
  repeatForever,
  rotateTo,
  type Sprite,
  sequence,
} from '../../engine';
import { claimBox, type TaskBox, TaskStatus } from './TaskInfo';
import { rewardLook } from './taskLooks';

export interface BoxSpot {
  /** Moves along the bar with the box and its label. */
  holder: Node;
  box: Sprite;
  label: Label;
  closed: string;
  open: string;
}

export interface TaskBoxesParts {
  spots: readonly BoxSpot[];
  bar: ProgressBar;
  bubble: Node;
  rewardIcon: Sprite;
  rewardLabel: Label;
}

export const BAR_LENGTH = 488;
const SWING = 8;
const STEP = 0.1;

/** Boxes along a bar, each for so many finished tasks. A held box tells what it holds. */
export class TaskBoxes extends Component {
  private boxes: readonly TaskBox[] = [];

  constructor(private readonly parts: TaskBoxesParts) {
    super();
  }

  get isAnyDue(): boolean {
    return this.boxes.some(({ getStatus }) => getStatus === TaskStatus.CLAIMABLE);
  }

  show(boxes: readonly TaskBox[], count: number): void {
    this.boxes = boxes;
    // The last box is taken as the furthest, so they must come in rising order of goal. With no
    // boxes, or a goal of 0, the 1 prevents a division by zero.
    const furthest = boxes.at(-1)?.goal || 1;
    this.parts.bar.progress = count / furthest;
    for (const [i, spot] of this.parts.spots.entries()) {
      const box = boxes[i];
      // Spots without a box are hidden; boxes beyond the last spot are not drawn.
      spot.holder.active = box !== undefined;
      if (!box) continue;
      // x counts from the bar's middle: with a furthest goal of 6, goal 3 lies at 244 - 244 = 0
      // and goal 6 at the right end, 244.
      spot.holder.x = (BAR_LENGTH * box.goal) / furthest - BAR_LENGTH / 2;
      // The count is capped at the goal, so 7 finished tasks read "5/5" at a box for 5.
      spot.label.text = `${Math.min(count, box.goal)}/${box.goal}`;
      draw(spot, box);
    }
  }

  override onLoad(): void {
    this.parts.bubble.active = false;
    for (const [i, { box }] of this.parts.spots.entries()) {
      box.node.on('start', () => this.touch(i), this);
      for (const end of ['end', 'cancel'] as const) box.node.on(end, () => this.hideBubble(), this);
    }
  }

  private touch(index: number): void {
    // Read at the time of the touch, as show may have replaced the boxes since the listeners were
    // set. A collected box or an empty spot does nothing.
    const box = this.boxes[index];
    if (box?.getStatus === TaskStatus.CLAIMABLE) this.claim(box);
    else if (box?.getStatus === TaskStatus.OPEN) this.showBubble(index, box);
  }

  private showBubble(index: number, { reward }: TaskBox): void {
    const { bubble, rewardIcon, rewardLabel, spots } = this.parts;
    const { picture, amount } = rewardLook(reward, 0);
    rewardIcon.setPicture(picture);
    rewardLabel.text = amount;
    bubble.x = spots[index]!.holder.x;
    bubble.active = true;
  }

  private hideBubble(): void {
    this.parts.bubble.active = false;
  }

  private claim({ boxId }: TaskBox): void {
    claimBox.send(
      { boxId },
      whileHere(this, {
        done: ({ getStatus }) => {
          // Must precede the event, whose listeners ask isAnyDue and would otherwise still find
          // this box claimable.
          this.settle(boxId, getStatus);
          g.eventCenter.emit(DataBeanEvent.EVT_TASK_CENTER_RED_DOT, { type: 'featured_box', boxId });
        },
      }),
    );
  }

  /** The boxes may have been read anew since the claim was sent. */
  private settle(boxId: string, status: number): void {
    for (const [i, box] of this.boxes.entries()) {
      if (box.boxId !== boxId) continue;
      // Changes the shared entry itself, because isAnyDue and later touches read the status from
      // it.
      box.getStatus = status;
      draw(this.parts.spots[i]!, box);
    }
  }
}

/** A box that can be opened hops and shakes until somebody does. */
function draw({ box: { node }, box, open, closed }: BoxSpot, { getStatus }: TaskBox): void {
  box.setPicture(getStatus === TaskStatus.COLLECTED ? open : closed);
  // The shaking never ends by itself, so an earlier run is stopped before a new one can pile up.
  // It may stop in mid-hop, hence the reset of rotation and y.
  node.stopAllActions();
  node.rotation = 0;
  node.y = 0;
  if (getStatus !== TaskStatus.CLAIMABLE) return;
  // Six turns of 0.1 seconds with a hop up, a hop down and the 0.2 second pause make a cycle of
  // one second.
  const shakes = [-SWING, SWING, -SWING, SWING, -SWING, 0].map((turn) => rotateTo(STEP, turn));
  node.run(repeatForever(sequence(moveTo(STEP, 0, 10), ...shakes, moveTo(STEP, 0, 0), delay(0.2))));
}
