import { Component, Mask, Node, type NodeOptions, ScrollView } from '../../engine';
import { type NewTaskItem, newTaskItem, ROW_STEP } from './NewTaskItem';
import type { DailyTask } from './TaskInfo';

/** Above the first row, whose frame is a little higher than the row. */
const ROOM = 8;
const FIRST_ROW = -ROOM - 46;

/** Tasks under one another, to be scrolled. */
export class TaskRows extends Component {
  private tasks: readonly DailyTask[] = [];
  private readonly rows: NewTaskItem[] = [];

  constructor(
    private readonly content: Node,
    private readonly rowWidth: number,
  ) {
    super();
  }

  /** Rows that are there already stay and take the news. */
  show(tasks: readonly DailyTask[]): void {
    this.tasks = tasks;
    this.content.height = ROW_STEP * tasks.length + ROOM;
    for (const row of this.rows.splice(tasks.length)) row.node.destroy();
    for (const [i, row] of this.rows.entries()) row.setData(tasks[i]!, i);
  }

  scrollToStart(): void {
    this.node.component(ScrollView).scrollToStart();
  }

  /** The rows come one after the other, so that no frame has to make them all. */
  override update(): void {
    const index = this.rows.length;
    const task = this.tasks[index];
    if (!task) return;
    const row = newTaskItem(this.rowWidth);
    row.setData(task, index);
    this.rows.push(row);
    this.content.get('rows').addChild(row.node);
  }
}

export function taskRows({ rowWidth, ...place }: NodeOptions & { rowWidth: number }): TaskRows {
  const rows = new Node({ name: 'rows', y: FIRST_ROW });
  const content = new Node({ name: 'content', width: rowWidth, anchorY: 1, children: [rows] });
  const list = new TaskRows(content, rowWidth);
  new Node({ ...place, components: [list, new ScrollView({ content }), new Mask(14)], children: [content] });
  return list;
}
