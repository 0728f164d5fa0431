/*
 * Builds the activity that shows a player the weekly tasks and pays their rewards. One TaskBook,
 * keyed to the current week, holds progress and reward status; the due check, the info route and
 * the reward route all ask that book, so they agree. The info route puts its answer together anew
 * on each request, and the reward route only hands the task id on, leaving it to the book to pay.
 */
import { TaskBook } from '../../accounts/TaskBook';
import { ActivityType, activityPicture, Flag } from '../../content/activities';
import { actionOf, describeTask, WEEKLY_TASKS } from '../../content/tasks';
import { spanOfWeek, weekOf } from '../../days';
import { whole } from '../../web/fields';
import { route } from '../../web/route';
import type { Services } from '../Feature';
import type { Activity } from './Activity';

const RULES = 'Semua set dari Senin sampai Minggu dihitung. Bonus yang belum diambil hangus saat minggu baru dimulai.';

/** Bigger tasks, for a whole week. */
export function weeklyTasks(services: Services): Activity {
  const { clock } = services;
  // The week is passed as a function, so the book can ask for it again instead of staying with the
  // week in which the server started.
  const book = new TaskBook(services, WEEKLY_TASKS, () => weekOf(clock));
  return {
    entry: { activityId: 11, type: ActivityType.TASKS, name: 'Tugas Mingguan', iconType: Flag.NONE },
    isDue: (player) => book.due(player).length > 0,
    routes: {
      'activity_center_task_day/info': route({}, (player) => {
        const { from, to } = spanOfWeek(clock);
        return {
          descPic: activityPicture('weekly-tasks'),
          startActivityTime: from,
          endActivityTime: to,
          taskActivityDesc: RULES,
          task: book.tasks.map((task) => ({
            taskId: task.id,
            reward: JSON.stringify(task.reward),
            desc: describeTask(task),
            progress: book.progress(player, task),
            goal: task.goal,
            rewardStatus: book.status(player, task),
            action: actionOf(task),
          })),
        };
      }),
      'activity_center_task_day/reward': route({ taskId: whole }, (player, { taskId }) => ({
        reward: book.pay(player, taskId),
      })),
    },
  };
}
