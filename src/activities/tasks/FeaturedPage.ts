/*
 * Shows the featured tasks as a grid of cards, with the reward boxes beside them. open loads only
 * while nothing has arrived yet, whereas load always asks again. A reply passes through show,
 * which filters the tasks, updates hint, boxes and cards, and then calls changed.
 */
import { g } from '../../core/context';
import { Component, type Node, type ScrollView } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { type FeaturedTaskItem, featuredTaskItem } from './FeaturedTaskItem';
import type { TaskBoxes } from './TaskBoxes';
import { type FeaturedTask, type FeaturedTasks, featuredTasks, TaskStatus } from './TaskInfo';

export interface FeaturedPageParts {
  boxes: TaskBoxes;
  scrollView: ScrollView;
  miniLoading: Node;
  /** Says that there is nothing to do. */
  hint: Node;
}

const IN_LINE = 3;
const LINE_HEIGHT = 260;
const CARD_STEP = 178;

/** The featured tasks on cards, and the boxes for who finishes several. */
export class FeaturedPage extends Component {
  private tasks?: readonly FeaturedTask[];
  private cards: FeaturedTaskItem[] = [];

  constructor(
    private readonly parts: FeaturedPageParts,
    /** Tells that other rewards may wait now. */
    private readonly changed: () => void,
  ) {
    super();
  }

  /**
   * Before the first reply there are no tasks, so only the boxes can make this true.
   */
  get isAnyDue(): boolean {
    const isTaskDue = this.tasks?.some(({ getStatus }) => getStatus === TaskStatus.CLAIMABLE) ?? false;
    return isTaskDue || this.parts.boxes.isAnyDue;
  }

  override onLoad(): void {
    this.parts.boxes.node.active = false;
    this.parts.hint.active = false;
  }

  /** The window comes back to this page. */
  open(): void {
    if (!this.tasks) this.load();
  }

  scrollToStart(): void {
    this.parts.scrollView.scrollToStart();
  }

  load(): void {
    loadContent(this.parts.miniLoading, (show) =>
      featuredTasks.send(
        {},
        show((reply) => this.show(reply)),
      ),
    );
  }

  private show({ selected_task, selected_box, count }: FeaturedTasks): void {
    const { boxes, hint } = this.parts;
    // Tasks with an unsupported action are dropped first, so hint, cards and isAnyDue all go by
    // the same filtered list.
    this.tasks = selected_task.filter(({ action }) => g.taskInfo.isSupportAction(action));
    hint.active = this.tasks.length === 0;
    boxes.node.active = selected_box.length > 0;
    boxes.show(selected_box, count);
    this.showCards(this.tasks);
    // Comes last because isAnyDue reads both the tasks and the boxes set above.
    this.changed();
  }

  /** Cards that are there already only take the news. */
  private showCards(tasks: readonly FeaturedTask[]): void {
    const { content } = this.parts.scrollView;
    // splice cuts the surplus out of the array and returns it: with 5 cards and 3 tasks the last 2
    // are destroyed.
    for (const card of this.cards.splice(tasks.length)) card.node.destroy();
    for (const [i, task] of tasks.entries()) {
      if (this.cards[i]) {
        this.cards[i].setData(task);
        continue;
      }
      const card = featuredTaskItem(task);
      // For i = 4 the column is 1 and the line is 1, which gives x = 0 and y = -260 * 1.5 = -390,
      // the middle of the second line.
      card.node.setPosition(((i % IN_LINE) - 1) * CARD_STEP, -LINE_HEIGHT * (Math.floor(i / IN_LINE) + 0.5));
      this.cards.push(card);
      content.addChild(card.node);
    }
    // Seven tasks need three lines, so the height is 780; no tasks give 0.
    content.height = LINE_HEIGHT * Math.ceil(tasks.length / IN_LINE);
  }
}
