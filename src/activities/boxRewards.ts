import { Node } from '../engine';
import { COLOR, picture, title } from '../kit';
import { formatBigInt } from '../shared/amounts';
import { chipPicture } from '../shell/prizes/chipPiles';

export interface BoxReward {
  chips: number;
  exp: number;
  magic: number;
  gem?: number;
}

const LINE_STEP = 75;
const BESIDE = 50;
const PICTURE = 52;

/** What a box may bring, a line for each. */
export function boxRewards(rewards: readonly BoxReward[]): Node[] {
  return rewards.map((reward, i) => rewardLine(reward, LINE_STEP * (1 - i)));
}

export function rewardLine({ chips, exp, magic, gem }: BoxReward, y: number): Node {
  const things: [string, string | number][] = [];
  if (chips) things.push([chipPicture(chips), formatBigInt(chips)]);
  if (exp) things.push(['prize/experience', exp]);
  if (magic) things.push(['prize/magic', magic]);
  if (gem) things.push(['prize/gem', gem]);
  const middle = (things.length - 1) / 2;
  const children = things.map(([path, amount], i) => rewardItem(path, amount, (i - middle) * BESIDE * 2));
  const signs = things
    .slice(1)
    .map((_, i) => title('+', { x: (i + 0.5 - middle) * BESIDE * 2, size: 22, color: COLOR.light }));
  return new Node({ name: 'line', y, children: [...children, ...signs] });
}

function rewardItem(path: string, amount: string | number, x: number): Node {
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
