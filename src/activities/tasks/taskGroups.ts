/*
 * Sorts a flat list of tasks into tabs by their `type` and tells whether a tab has a reward
 * waiting. A tab comes into being with its first task, so none is empty.
 */
import type { TextKey } from '../../core/lang/textKeys';
import type { RedDot } from '../../core/user/UserRecord';
import { type DailyTask, TaskStatus } from './TaskInfo';

export type GroupName = keyof RedDot['taskDaily'];

/** A tab of the task centre. */
export interface TaskGroup {
  type: GroupName;
  tasks: DailyTask[];
}

export const GROUP_LABELS: Record<GroupName, TextKey> = {
  all: 'task.commonTask',
  zq: 'task.ludraTask',
  orvel: 'task.orvelTask',
  korrin: 'task.korrinTask',
  vindle: 'task.vindleTask',
};

/** In the order in which the list first names each group. */
export function groupTasks(tasks: readonly DailyTask[]): TaskGroup[] {
  // A Map keeps insertion order: the types zq, all, zq give zq with two tasks, then all with one.
  const groups = new Map<string, TaskGroup>();
  for (const task of tasks) {
    const type = task.type as GroupName;
    if (!groups.has(type)) groups.set(type, { type, tasks: [] });
    groups.get(type)!.tasks.push(task);
  }
  return [...groups.values()];
}

export function isGroupDue({ tasks }: TaskGroup): boolean {
  return tasks.some(({ getStatus }) => getStatus === TaskStatus.CLAIMABLE);
}
