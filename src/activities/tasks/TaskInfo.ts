/*
 * Describes the task requests: the shapes of their replies, the calls that read lists and the
 * calls that claim rewards. The types used by the views are derived from those shapes, so a change
 * to a shape reaches them at compile time. The claims share one builder and differ only in path
 * and in the name of the id they send. TaskInfo answers separately which types and actions the
 * current edition can show; the views filter with it after loading.
 */
import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestRow } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, maybe, num, recordOf, type Shape, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';
import type { EditionName } from '../../shared/config';
import { jsonParse } from '../../shared/jsonText';

/**
 * The views compare the server's numbers with these values, so the numbers are part of the
 * protocol.
 */
export const TaskStatus = { OPEN: 0, CLAIMABLE: 1, COLLECTED: 2 } as const;

const rewardShape = recordOf({ chips: num, exp: num, gam: num, magic: num, ticket: num });
export type TaskReward = ReturnType<typeof rewardShape>;

/** Some lists bring their rewards as JSON text. */
export const rewardText: Shape<TaskReward> = (value) => rewardShape(jsonParse(value));

const task = { taskId: str, action: str, desc: str, getStatus: num, finish: num, goal: num, icon: str };
const dailyTask = recordOf({ ...task, type: str, reward: rewardShape, classId: maybe(num) });
/**
 * Here the reward arrives as JSON text, unlike in dailyTask, where it is already an object; both
 * end up as the same TaskReward.
 */
const featuredTask = recordOf({ ...task, reward: rewardText });
const taskBox = recordOf({ boxId: str, goal: num, getStatus: num, reward: rewardText });

const FAILED = 'common.badNetworkForLoging';
/** A reward lapses with the day or week of its task. */
export const TASK_REFUSALS = {
  [ErrorCode.ERR_REWARD_END]: 'common.rewardEnd',
  [ErrorCode.ERR_NOT_SATISFY_CONDITION]: 'task.renewed',
} as const;
/**
 * One reply shape serves tasks and boxes, so it names both ids whichever was sent.
 */
const claimed = { getStatus: num, prize, ticket: num, taskId: str, boxId: str };

/** A reward can be taken once. */
const claim = <const Field extends string>(path: string, field: Field) =>
  new ApiRequest(
    {
      path,
      fields: [field],
      isWish: true,
      reply: claimed,
      // A ticket value of 0 yields an empty object, so it is not passed on as a balance of 0.
      owned: ({ ticket }: { ticket: number }) => (ticket ? { ticket } : {}),
      codes: TASK_REFUSALS,
      otherwise: FAILED,
    } satisfies RequestRow<Field, typeof claimed>,
    ({ prize }) => g.ui.showPrizeView(prize),
  );

export const dailyTasks = new ApiRequest({
  path: 'task_daily/info',
  fields: ['packageName'],
  reply: { taskDaily: listOf(dailyTask) },
  otherwise: FAILED,
});
export const featuredTasks = new ApiRequest({
  path: 'selected_task_daily/info',
  reply: { selected_task: listOf(featuredTask), selected_box: listOf(taskBox), count: num },
  otherwise: FAILED,
});
/** Those that bring tickets for the exchange shop. */
export const exchangeTasks = new ApiRequest({ path: 'exchange_task/info', reply: { info: listOf(dailyTask) } });
/**
 * The second argument becomes the literal field type, so a send with boxId in place of taskId does
 * not compile.
 */
export const claimDaily = claim('task_daily/getReward', 'taskId');
export const claimExchange = claim('exchange_task/getReward', 'taskId');
export const claimFeatured = claim('selected_task_daily/getReward', 'taskId');
export const claimBox = claim('selected_task_daily/getBoxReward', 'boxId');

export type DailyTask = ReturnType<typeof dailyTask>;
export type FeaturedTask = ReturnType<typeof featuredTask>;
export type TaskBox = ReturnType<typeof taskBox>;
export type FeaturedTasks = ReplyOf<typeof featuredTasks>;

/**
 * The base for three of the four editions; 'vindle' is missing here, so only the edition that
 * lists it itself shows that type.
 */
const TYPES = ['all', 'zq', 'orvel', 'korrin'];
const ACTIONS = ['pay', 'share', 'zq', 'korrin', 'roulette', 'inviteCode'];
/**
 * Copies ACTIONS instead of extending it, so the additions do not reach the editions below that
 * build on the shorter list.
 */
const FULL = { types: TYPES, actions: [...ACTIONS, 'orvel', 'exchange', 'slot'] };

/** Whose tasks an edition shows, and the ways to finish them that it knows. */
const SUPPORTED: Record<EditionName, { types: string[]; actions: string[] }> = {
  ludra: FULL,
  korrin: FULL,
  orvel: { types: TYPES, actions: [...ACTIONS, 'orvel'] },
  vindle: { types: ['all', 'zq', 'vindle', 'korrin'], actions: [...ACTIONS, 'vindle'] },
};

/** Which tasks an app can show. */
export class TaskInfo {
  isSupportType(type: string): boolean {
    // Without an edition supported has no lists, and the answer falls back to false, as it does
    // for actions.
    return this.supported?.types.includes(type) ?? false;
  }

  isSupportAction(action: string): boolean {
    return this.supported?.actions.includes(action) ?? false;
  }

  /** A build that belongs to no edition shows none. */
  private get supported() {
    const { edition } = g.packageConf;
    return edition && SUPPORTED[edition];
  }
}

declare module '../../core/context' {
  interface Context {
    /**
     * Only declares the type of g.taskInfo; the instance has to be assigned elsewhere before the
     * task views filter with it.
     */
    taskInfo: TaskInfo;
  }
}
