import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { announceRedDots } from '../../core/user/redDots';
import { Component, Mask, Node, type NodeOptions, ScrollView } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { spinner } from '../../shell/loading/spinner';
import { type NewTaskItem, newTaskItem, ROW_STEP } from './NewTaskItem';
import { type DailyTask, exchangeTasks, TaskStatus } from './TaskInfo';

const ROW_DELAY = 0.02;
/** Above the first row, whose frame is a little higher than the row. */
const ROOM = 8;
const FIRST_ROW = -ROOM - 46;

/** The tasks that bring tickets for the exchange shop. */
export class ExchangeTaskList extends Component {
  private readonly rows: NewTaskItem[] = [];

  constructor(
    private readonly content: Node,
    private readonly rowsNode: Node,
    private readonly miniLoading: Node,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [LobbyBeanEvent.UPDATE_EXCHANGE_TASK_LIST]: () => this.load(),
      [DataBeanEvent.EVT_TASKS_RENEWED]: () => this.load(),
    });
    this.load();
  }

  private load(): void {
    loadContent(this.miniLoading, (show) =>
      exchangeTasks.send(
        {},
        show(({ info }) => this.show(info)),
      ),
    );
  }

  private show(tasks: readonly DailyTask[]): void {
    g.user.redDot.exchangeTask = Number(tasks.some(({ getStatus }) => getStatus === TaskStatus.CLAIMABLE));
    announceRedDots();
    this.content.height = ROW_STEP * tasks.length + ROOM;
    for (const [i, task] of tasks.entries()) {
      if (this.rows[i]) this.rows[i].setData(task, i);
      else this.scheduleOnce(() => this.addRow(task, i), i * ROW_DELAY);
    }
  }

  private addRow(task: DailyTask, index: number): void {
    const row = newTaskItem(this.content.width);
    row.setData(task, index);
    this.rows[index] = row;
    this.rowsNode.addChild(row.node);
  }
}

export function exchangeTaskList({ width, height, ...place }: NodeOptions & { width: number }): ExchangeTaskList {
  const rows = new Node({ name: 'rows', y: FIRST_ROW });
  const content = new Node({ name: 'content', width, anchorY: 1, children: [rows] });
  const miniLoading = spinner();
  const list = new ExchangeTaskList(content, rows, miniLoading);
  new Node({
    name: 'exchange_tasks',
    ...{ width: width + 20, height },
    ...place,
    components: [list, new ScrollView({ content }), new Mask(14)],
    children: [content, miniLoading],
  });
  return list;
}
