/*
 * Runs the task window: a featured page at tab 0 and one tab for each group of daily tasks.
 * Loading filters and groups the tasks, rebuilds the tabs and refills the lists that exist, then
 * opens a tab through open, the same way a click does. Group lists are made on first opening and
 * kept by tab index, so index and group are always one apart. Events about taken rewards come back
 * here to refresh the red dots.
 */
import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { announceRedDots } from '../../core/user/redDots';
import type { Node } from '../../engine';
import type { LeftList } from '../../shell/lists/LeftList';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import type { FeaturedPage } from './FeaturedPage';
import { type DailyTask, dailyTasks } from './TaskInfo';
import type { TaskRows } from './TaskRows';
import { GROUP_LABELS, groupTasks, isGroupDue, type TaskGroup } from './taskGroups';

export interface NewTaskParts {
  tabs: LeftList;
  featured: FeaturedPage;
  /** An empty list for a group's rows. */
  createList: () => TaskRows;
  lists: Node;
  miniLoading: Node;
}

const FEATURED = 0;

/** What to do today and what it brings: the featured tasks first, then a tab for each group. */
export class NewTaskView extends WindowView {
  private groups: readonly TaskGroup[] = [];
  /**
   * Index of the open tab: 0 is the featured page, and group n of the array stands at n + 1. It
   * outlives a reload, which opens the same index again where it can.
   */
  private chosen = FEATURED;
  /** Made when their tab is first looked at. */
  private readonly lists = new Map<number, TaskRows>();

  constructor(private readonly parts: NewTaskParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [DataBeanEvent.EVT_TASK_CENTER_RED_DOT]: ({ type }) => this.updateTaskRedDot(type),
    });
    this.parts.featured.node.active = false;
    this.getTaskData();
  }

  onLeftButtonClicked(index: number): void {
    // open returns the page or the list now in front; both can scroll to their start.
    this.open(index).scrollToStart();
  }

  /** After a reward was taken, or other tasks have come. */
  showRedDots(): void {
    const { tabs, featured } = this.parts;
    const selectedTask = Number(featured.isAnyDue);
    // Each key starts at 0, so a type without a group now loses its earlier dot.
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
    // A task must pass both tests; one of a known type is still dropped if its action is not
    // supported.
    const shown = tasks.filter(({ type, action }) => taskInfo.isSupportType(type) && taskInfo.isSupportAction(action));
    this.groups = groupTasks(shown);
    this.parts.tabs.show([
      { name: lang.getContent('task.featuredTask'), redDot: Number(this.parts.featured.isAnyDue) },
      ...this.groups.map((group) => ({
        name: lang.getContent(GROUP_LABELS[group.type]),
        redDot: Number(isGroupDue(group)),
      })),
    ]);
    // Lists belong to an index, not to a type, so each takes whatever group now stands there, or
    // is emptied if none does.
    for (const [index, list] of this.lists) list.show(this.groups[index - 1]?.tasks ?? []);
    // Fewer groups may have come: with tab 4 chosen and 2 groups left, tab 2 opens, and with none
    // the featured page does.
    this.open(Math.min(this.chosen, this.groups.length));
  }

  private open(index: number): FeaturedPage | TaskRows {
    const { tabs, featured } = this.parts;
    this.chosen = index;
    tabs.select(index);
    featured.node.active = index === FEATURED;
    for (const [i, list] of this.lists) list.node.active = i === index;
    // The loop above has already hidden the other lists, so a new one needs only to be made and
    // filled.
    if (index !== FEATURED) return this.lists.get(index) ?? this.createList(index);
    featured.open();
    return featured;
  }

  private createList(index: number): TaskRows {
    const list = this.parts.createList();
    this.lists.set(index, list);
    this.parts.lists.addChild(list.node);
    // Relies on the index being between 1 and the number of groups; any other would fail here.
    list.show(this.groups[index - 1]!.tasks);
    return list;
  }

  private updateTaskRedDot(type: string): void {
    // Only 'featured' needs a new load. After 'featured_box' the box has already taken its new
    // status in TaskBoxes, so updating the dots is enough.
    if (type === 'featured') this.parts.featured.load();
    this.showRedDots();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    NewTaskView: undefined;
  }
}
