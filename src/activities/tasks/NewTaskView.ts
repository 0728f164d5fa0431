import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { announceRedDots } from '../../core/user/redDots';
import type { Node, ScrollView } from '../../engine';
import type { LeftList } from '../../shell/lists/LeftList';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import type { FeaturedPage } from './FeaturedPage';
import { newTaskItem, ROW_STEP } from './NewTaskItem';
import { type DailyTask, dailyTasks } from './TaskInfo';
import { GROUP_LABELS, groupTasks, isGroupDue, type TaskGroup } from './taskGroups';

export interface NewTaskParts {
  tabs: LeftList;
  featured: FeaturedPage;
  /** An empty list for a group's rows. */
  createList: () => ScrollView;
  lists: Node;
  miniLoading: Node;
}

const FEATURED = 0;
const ROW_DELAY = 0.02;

/** What to do today and what it brings: the featured tasks first, then a tab for each group. */
export class NewTaskView extends WindowView {
  private groups: readonly TaskGroup[] = [];
  private chosen = FEATURED;
  /** Made when their tab is first looked at. */
  private readonly lists = new Map<number, ScrollView>();

  constructor(private readonly parts: NewTaskParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [DataBeanEvent.EVT_TASK_CENTER_RED_DOT]: ({ type }) => this.updateTaskRedDot(type),
      [DataBeanEvent.EVT_TASKS_RENEWED]: () => {
        this.parts.featured.load();
        this.getTaskData();
      },
    });
    this.parts.featured.node.active = false;
    this.getTaskData();
  }

  onLeftButtonClicked(index: number): void {
    const { tabs, featured } = this.parts;
    this.chosen = index;
    tabs.select(index);
    featured.node.active = index === FEATURED;
    for (const [i, list] of this.lists) list.node.active = i === index;
    if (index === FEATURED) featured.open();
    else this.openGroup(index);
  }

  /** After a reward was taken, or other tasks have come. */
  showRedDots(): void {
    const { tabs, featured } = this.parts;
    const selectedTask = Number(featured.isAnyDue);
    const taskDaily = { all: 0, orvel: 0, zq: 0, korrin: 0, vindle: 0 };
    tabs.mark(FEATURED, featured.isAnyDue);
    for (const [i, group] of this.groups.entries()) {
      taskDaily[group.type] = Number(isGroupDue(group));
      tabs.mark(i + 1, isGroupDue(group));
    }
    Object.assign(g.user.redDot, { taskDaily, selectedTask });
    announceRedDots();
  }

  private getTaskData(): void {
    loadContent(this.parts.miniLoading, (show) =>
      dailyTasks.send(
        { packageName: g.func.getPackage() },
        show(({ taskDaily }) => this.onGetTaskData(taskDaily)),
      ),
    );
  }

  private onGetTaskData(tasks: readonly DailyTask[]): void {
    const { taskInfo, lang } = g;
    const shown = tasks.filter(({ type, action }) => taskInfo.isSupportType(type) && taskInfo.isSupportAction(action));
    this.groups = groupTasks(shown);
    this.parts.tabs.show([
      { name: lang.getContent('task.featuredTask') },
      ...this.groups.map((group) => ({
        name: lang.getContent(GROUP_LABELS[group.type]),
        redDot: Number(isGroupDue(group)),
      })),
    ]);
    for (const list of this.lists.values()) list.node.destroy();
    this.lists.clear();
    this.onLeftButtonClicked(Math.min(this.chosen, this.groups.length));
  }

  private openGroup(index: number): void {
    const list = this.lists.get(index) ?? this.createList(index);
    list.scrollToStart();
  }

  /** The rows come one after the other, so that no frame has to make them all. */
  private createList(index: number): ScrollView {
    const { createList, lists } = this.parts;
    const { tasks } = this.groups[index - 1]!;
    const list = createList();
    const rows = list.content.get('rows');
    list.content.height = ROW_STEP * tasks.length;
    for (const [i, task] of tasks.entries()) {
      this.scheduleOnce(() => {
        const item = newTaskItem();
        item.setData(task, i);
        rows.addChild(item.node);
      }, i * ROW_DELAY);
    }
    this.lists.set(index, list);
    lists.addChild(list.node);
    return list;
  }

  private updateTaskRedDot(type: string): void {
    if (type === 'featured') this.parts.featured.load();
    this.showRedDots();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    NewTaskView: undefined;
  }
}
