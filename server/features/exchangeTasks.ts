/*
 * Lists the daily tasks of the exchange shop and pays their rewards. One TaskBook, keyed to the
 * day, answers for the red dot, the list and the reward route, and what its watcher reports goes
 * to the player as a push. In the reward answer the book pays before the ticket balance is read,
 * so the player sees the new balance; that order has to stay.
 */
import { TaskBook, TaskStatus } from '../accounts/TaskBook';
import { EXCHANGE_TASKS } from '../content/exchange';
import { taskPicture } from '../content/taskPictures';
import { describeTask } from '../content/tasks';
import { dayOf } from '../days';
import { whole } from '../web/fields';
import { route } from '../web/route';
import type { Feature, Services } from './Feature';

const CLAIMABLE = 2;

/** Tasks for every day that bring tickets for the exchange shop. */
export function exchangeTasks(services: Services): Feature {
  const { pushes, clock } = services;
  const book = new TaskBook(services, EXCHANGE_TASKS, () => dayOf(clock));
  book.watch(({ uid }) => pushes.toUser(uid, CLAIMABLE, { task_type: 'exchangeTask' }));

  return {
    // The dot is 0 or 1, however many rewards are waiting.
    redDots: (player) => ({ exchangeTask: Number(book.due(player).length > 0) }),
    routes: {
      'exchange_task/info': route({}, (player) => ({
        info: book.tasks.map((task) => ({
          taskId: task.id,
          type: task.game,
          action: 'exchange',
          desc: describeTask(task),
          getStatus: book.status(player, task),
          finish: book.progress(player, task),
          goal: task.goal,
          icon: taskPicture(task),
          reward: task.reward,
        })),
      })),
      'exchange_task/getReward': route({ taskId: whole }, (player, { taskId }) => ({
        taskId,
        getStatus: TaskStatus.TAKEN,
        prize: book.pay(player, taskId),
        ticket: player.props['ticket'],
      })),
    },
  };
}
