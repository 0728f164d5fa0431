import { formatBigInt } from '../../shared/amounts';
import type { TaskReward } from './TaskInfo';

const REWARDS = [
  ['chips', 'kit/coin'],
  ['exp', 'prize/experience'],
  ['gam', 'prize/gem'],
  ['magic', 'prize/magic'],
  ['ticket', 'prize/ticket'],
] as const satisfies readonly (readonly [keyof TaskReward, string])[];

export interface RewardLook {
  picture: string;
  amount: string;
}

/** The first thing that a task brings: its picture and how much of it. */
export function rewardLook(reward: TaskReward, decimals = 2): RewardLook {
  const [name, picture] = REWARDS.find(([kind]) => reward[kind] > 0) ?? REWARDS[0];
  return { picture, amount: formatBigInt(reward[name], decimals) };
}
