/*
 * Offers two lists of daily tasks, one by game and one featured, each kept in its own TaskBook,
 * and boxes that open once enough featured tasks are done. The books' watchers push messages to
 * the player, while `redDots` works out the same dots on request. Both books and the opened boxes
 * use the same `today`, so they change over together.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPeriod } from '../accounts/PerPeriod';
import { refuseUnlessDone, TaskBook, TaskStatus } from '../accounts/TaskBook';
import { taskPicture } from '../content/taskPictures';
import {
  actionOf,
  DAILY_TASKS,
  describeTask,
  FEATURED_TASKS,
  TASK_BOXES,
  type Task,
  type TaskBox,
} from '../content/tasks';
import type { Account } from '../contract';
import { dayOf } from '../days';
import { whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** Numbers of the messages that light a task's red dot. */
const Push = { DAILY_TASK: 2, FEATURED_TASK: 49 } as const;

/**
 * The push, the red dots and the task list all use this name, so they must go on sharing it for
 * the app to match them.
 */
const groupOf = ({ game }: Task) => game ?? 'all';

/** Tasks for every day, by game, and a featured few with boxes for who finishes several. */
export function tasks(services: Services): Feature {
  const { accounts, pushes, clock } = services;
  // A function and not a value, so that the day is read anew each time instead of staying at the
  // day of the start.
  const today = () => dayOf(clock);
  const daily = new TaskBook(services, DAILY_TASKS, today);
  const featured = new TaskBook(services, FEATURED_TASKS, today);
  // The ids of the boxes a player has opened today.
  const openedBoxes = new PerPeriod(today, () => new Set<number>());

  // Daily tasks have a dot per group, so the push names the group. The featured ones share a
  // single dot and need no details.
  daily.watch(({ uid }, task) => pushes.toUser(uid, Push.DAILY_TASK, { task_type: groupOf(task) }));
  featured.watch(({ uid }) => pushes.toUser(uid, Push.FEATURED_TASK, {}));

  // The part that both lists have in common. The reward is left to the callers, because the daily
  // list sends it as an object and the featured one as JSON text.
  const describe = (book: TaskBook, player: Account, task: Task) => ({
    taskId: task.id,
    action: actionOf(task),
    desc: describeTask(task),
    getStatus: book.status(player, task),
    finish: book.progress(player, task),
    goal: task.goal,
    icon: taskPicture(task),
  });

  const boxStatus = (player: Account, { id, goal }: TaskBox) => {
    // This has to come first: the count of finished tasks still reaches the goal after the box was
    // opened, and the box would look ready again. With a goal of 3, two finished tasks give OPEN,
    // three give DONE, and after the reward it is TAKEN.
    if (openedBoxes.of(player).has(id)) return TaskStatus.TAKEN;
    return featured.countDone(player) >= goal ? TaskStatus.DONE : TaskStatus.OPEN;
  };

  const openBox = (player: Account, boxId: number) => {
    const box = TASK_BOXES.find(({ id }) => id === boxId);
    refuseUnless(box, ErrorCode.ERR_NOT_FOUND);
    // Only DONE passes, so neither an unfinished box nor an opened one pays.
    refuseUnlessDone(boxStatus(player, box));
    // Marked before the grant, so a repeated request finds the box TAKEN.
    openedBoxes.of(player).add(boxId);
    accounts.grant(player, box.reward);
    return box.reward;
  };

  const isBoxDue = (player: Account) => TASK_BOXES.some((box) => boxStatus(player, box) === TaskStatus.DONE);

  return {
    // Several due tasks of one game fall together into one entry, and a game with nothing due has
    // none. The featured dot also lights for a box that waits to be opened.
    redDots: (player) => ({
      taskDaily: Object.fromEntries(daily.due(player).map((task) => [groupOf(task), 1])),
      selectedTask: Number(featured.due(player).length > 0 || isBoxDue(player)),
    }),
    routes: {
      'task_daily/info': route({}, (player) => ({
        taskDaily: daily.tasks.map((task) => ({
          ...describe(daily, player, task),
          type: groupOf(task),
          reward: task.reward,
        })),
      })),
      'task_daily/getReward': route({ taskId: whole }, (player, { taskId }) => ({
        getStatus: TaskStatus.TAKEN,
        prize: daily.pay(player, taskId),
      })),
      'selected_task_daily/info': route({}, (player) => ({
        selected_task: featured.tasks.map((task) => ({
          ...describe(featured, player, task),
          reward: JSON.stringify(task.reward),
        })),
        selected_box: TASK_BOXES.map((box) => ({
          boxId: box.id,
          goal: box.goal,
          getStatus: boxStatus(player, box),
          reward: JSON.stringify(box.reward),
        })),
        count: featured.countDone(player),
      })),
      'selected_task_daily/getReward': route({ taskId: whole }, (player, { taskId }) => ({
        taskId,
        getStatus: TaskStatus.TAKEN,
        prize: featured.pay(player, taskId),
      })),
      'selected_task_daily/getBoxReward': route({ boxId: whole }, (player, { boxId }) => ({
        boxId,
        getStatus: TaskStatus.TAKEN,
        prize: openBox(player, boxId),
      })),
    },
  };
}
