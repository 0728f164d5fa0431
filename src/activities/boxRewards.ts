import { Node } from '../engine';
import { COLOR, picture, title } from '../kit';

/** Something that a box holds, and how much of it. */
export type BoxReward = readonly [picture: string, amount: string | number];

const APART = 100;
const PICTURE = 52;

/** What a box brings, side by side; as large as there is room. */
export function rewardLine(rewards: readonly BoxReward[], y: number, width: number, largest = 1): Node {
  const middle = (rewards.length - 1) / 2;
  const signs = rewards
    .slice(1)
    .map((_, i) => title('+', { x: (i + 0.5 - middle) * APART, size: 22, color: COLOR.light }));
  const scale = Math.min(largest, width / (APART * rewards.length - 40));
  const children = [...rewards.map((reward, i) => rewardItem(reward, (i - middle) * APART)), ...signs];
  return new Node({ name: 'line', y, scale, children });
}

function rewardItem([path, amount]: BoxReward, x: number): Node {
  return new Node({
    name: 'reward',
    x,
    children: [
      // dark things on dark lacquer
      picture('light/glow', { y: 8, width: PICTURE * 1.8, height: PICTURE * 1.8 }),
      picture(path, { y: 8, width: PICTURE, height: PICTURE }),
      title(amount, { y: -25, size: 18, color: COLOR.gold, outline: COLOR.outline }),
    ],
  });
}
