/*
 * Holds the tasks of the day, the featured ones and those of the week, with the boxes that
 * featured tasks open. A task is a deed to be done `goal` times, perhaps at one game;
 * `describeTask` and `actionOf` derive its text and its target from the same fields. The ids
 * differ across all lists, boxes included.
 */
import type { Deed, Prize } from '../contract';

export interface Task {
  id: number;
  deed: Deed;
  /** As in web requests; without one every game counts. */
  game?: GameWithTasks;
  goal: number;
  reward: Pick<Prize, 'chips' | 'exp' | 'ticket'>;
}

/**
 * A game added here widens `GameWithTasks`, but the badges' table is keyed by plain strings: the
 * compiler won't ask for its picture.
 */
const GAMES = { zq: 'Ludra', korrin: 'Korrin', orvel: 'Orvel', vindle: 'Vindle' } as const;
export type GameWithTasks = keyof typeof GAMES;

const WORDS: Record<Deed, string> = {
  hands: 'Main {n} set {game}',
  wins: 'Menangkan {n} set {game}',
  payments: 'Top up {n} kali',
};

/** One to warm up, one for winners, one for a long evening. */
const tasksOfGame = (game: GameWithTasks, firstId: number): Task[] => [
  { id: firstId, game, deed: 'hands', goal: 5, reward: { chips: 60_000 } },
  { id: firstId + 1, game, deed: 'wins', goal: 3, reward: { chips: 120_000 } },
  { id: firstId + 2, game, deed: 'hands', goal: 20, reward: { exp: 200 } },
];

/** New every day. */
export const DAILY_TASKS: readonly Task[] = [
  { id: 101, deed: 'hands', goal: 3, reward: { chips: 50_000 } },
  { id: 102, deed: 'wins', goal: 2, reward: { chips: 80_000 } },
  { id: 103, deed: 'hands', goal: 30, reward: { chips: 300_000 } },
  { id: 104, deed: 'payments', goal: 1, reward: { chips: 500_000 } },
  ...tasksOfGame('zq', 111),
  ...tasksOfGame('korrin', 121),
  ...tasksOfGame('orvel', 131),
  ...tasksOfGame('vindle', 141),
];

/** New every day, too; who finishes several opens boxes with them. */
export const FEATURED_TASKS: readonly Task[] = [
  { id: 201, deed: 'hands', goal: 1, reward: { chips: 30_000 } },
  { id: 202, deed: 'wins', goal: 1, reward: { chips: 50_000 } },
  { id: 203, game: 'zq', deed: 'hands', goal: 3, reward: { exp: 50 } },
  { id: 204, game: 'korrin', deed: 'hands', goal: 3, reward: { exp: 50 } },
  { id: 205, deed: 'wins', goal: 5, reward: { chips: 150_000 } },
  { id: 206, deed: 'hands', goal: 15, reward: { chips: 150_000 } },
];

export interface TaskBox {
  id: number;
  /** Featured tasks to finish. */
  goal: number;
  reward: Task['reward'];
}

/**
 * There are six featured tasks, so the last box needs every one of them.
 */
export const TASK_BOXES: readonly TaskBox[] = [
  { id: 291, goal: 2, reward: { chips: 100_000 } },
  { id: 292, goal: 4, reward: { chips: 250_000 } },
  { id: 293, goal: 6, reward: { chips: 600_000 } },
];

/** New every week, in the activity center. */
export const WEEKLY_TASKS: readonly Task[] = [
  { id: 301, deed: 'hands', goal: 50, reward: { chips: 500_000 } },
  { id: 302, deed: 'wins', goal: 15, reward: { chips: 800_000 } },
  { id: 303, game: 'zq', deed: 'hands', goal: 30, reward: { exp: 500 } },
  { id: 304, game: 'korrin', deed: 'hands', goal: 30, reward: { exp: 500 } },
  { id: 305, deed: 'hands', goal: 150, reward: { chips: 2_000_000 } },
];

export function describeTask({ deed, game, goal }: Task): string {
  // Task 203 becomes "Main 3 set Ludra", task 101 "Main 3 set di meja mana pun". The words for
  // payments have no {game}, so the second replacement leaves them as they are.
  return WORDS[deed].replace('{n}', String(goal)).replace('{game}', game ? GAMES[game] : 'di meja mana pun');
}

/** What leads there: a game's name, or the shop. */
export function actionOf({ deed, game = 'zq' }: Task): GameWithTasks | 'pay' {
  // A payment leads to the shop even if a game is set. Task 102 names no game and leads to zq.
  return deed === 'payments' ? 'pay' : game;
}
