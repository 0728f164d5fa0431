import { ErrorCode } from '../../src/protocol/errorCode';
import type { Task } from '../content/tasks';
import type { Account, TableDirectory } from '../contract';
import type { Orders } from '../payments/Orders';
import { refuseUnless } from '../web/route';
import type { Accounts } from './Accounts';
import { PerPeriod } from './PerPeriod';
import { Tally } from './Tally';

export const TaskStatus = { OPEN: 0, DONE: 1, TAKEN: 2 } as const;

interface Needs {
  accounts: Accounts;
  orders: Orders;
  tables: TableDirectory;
}

/** The tasks of a day or a week: how far everybody is with them, and who has been paid. */
export class TaskBook {
  /** Nobody is sent to a game that has no tables. */
  readonly tasks: readonly Task[];
  private readonly accounts: Accounts;
  private readonly tally: Tally;
  private readonly notes: PerPeriod<{ paid: Set<number>; told: Set<number> }>;

  constructor(needs: Needs, tasks: readonly Task[], period: () => number) {
    this.tasks = tasks.filter(({ game }) => !game || needs.tables.game(game));
    this.accounts = needs.accounts;
    this.tally = new Tally(needs, period);
    this.notes = new PerPeriod(period, () => ({ paid: new Set(), told: new Set() }));
  }

  /** Calls back when somebody has just finished a task. */
  watch(finished: (player: Account, task: Task) => void): void {
    this.tally.watch((player) => {
      const { told } = this.notes.of(player);
      for (const task of this.tasks) {
        if (told.has(task.id) || !this.isDone(player, task)) continue;
        told.add(task.id);
        finished(player, task);
      }
    });
  }

  progress(player: Account, { deed, game, goal }: Task): number {
    return Math.min(goal, this.tally.count(player, deed, game));
  }

  status(player: Account, task: Task): number {
    if (this.notes.of(player).paid.has(task.id)) return TaskStatus.TAKEN;
    return this.isDone(player, task) ? TaskStatus.DONE : TaskStatus.OPEN;
  }

  /** Finished and not yet paid. */
  due(player: Account): Task[] {
    return this.tasks.filter((task) => this.status(player, task) === TaskStatus.DONE);
  }

  /** Finished tasks, paid or not. */
  countDone(player: Account): number {
    return this.tasks.filter((task) => this.isDone(player, task)).length;
  }

  /** Pays a finished task, once, and answers with what it brought. */
  pay(player: Account, taskId: number): Task['reward'] {
    const task = this.tasks.find(({ id }) => id === taskId);
    refuseUnless(task, ErrorCode.ERR_NOT_FOUND);
    refuseUnlessDone(this.status(player, task));
    this.notes.of(player).paid.add(taskId);
    this.accounts.grant(player, task.reward);
    return task.reward;
  }

  private isDone(player: Account, task: Task): boolean {
    return this.progress(player, task) === task.goal;
  }
}

/** Each reward is taken once, and lapses when its task begins anew. */
export function refuseUnlessDone(status: number): void {
  refuseUnless(status !== TaskStatus.TAKEN, ErrorCode.ERR_REWARD_END);
  refuseUnless(status === TaskStatus.DONE, ErrorCode.ERR_NOT_SATISFY_CONDITION);
}
