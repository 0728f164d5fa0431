/*
 * Keeps a list of exchange tasks in step with the server and sets the red dot that goes with it.
 * It loads once when the component starts and again at each update event, which NewTaskItem emits
 * after a claim for tickets. Every reply replaces the rows and recomputes the dot from the same
 * tasks.
 */
import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { announceRedDots } from '../../core/user/redDots';
import { Component, type Node, type NodeOptions } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { spinner } from '../../shell/loading/spinner';
import { type DailyTask, exchangeTasks, TaskStatus } from './TaskInfo';
import { type TaskRows, taskRows } from './TaskRows';

/** The tasks that bring tickets for the exchange shop. */
export class ExchangeTaskList extends Component {
  constructor(
    private readonly rows: TaskRows,
    private readonly miniLoading: Node,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, { [LobbyBeanEvent.UPDATE_EXCHANGE_TASK_LIST]: () => this.load() });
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
    // Stored as 1 or 0, and before the announcement, so that listeners read the new value.
    g.user.redDot.exchangeTask = Number(tasks.some(({ getStatus }) => getStatus === TaskStatus.CLAIMABLE));
    announceRedDots();
    this.rows.show(tasks);
  }
}

export function exchangeTaskList({ width, ...place }: NodeOptions & { width: number }): ExchangeTaskList {
  const rows = taskRows({ name: 'exchange_tasks', width: width + 20, ...place, rowWidth: width });
  const miniLoading = spinner();
  // The component sits on the rows' own node, so list.node and rows.node are the same, and the
  // spinner lies inside it.
  const list = new ExchangeTaskList(rows, miniLoading);
  rows.node.addComponent(list);
  rows.node.addChild(miniLoading);
  return list;
}
