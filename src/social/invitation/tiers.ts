/** Friends who have to enter the code for each reward. */
export const TIERS = [5, 10, 20, 30, 50] as const;

export const CLAIMABLE = 1;
export const CLAIMED = 2;

/** The way along the rewards: to the right, down, and back to the left. */
export const PATH = { top: 282, middle: 98, bottom: 340 };

type Stretch = [from: number, length: number, step: number];

/** From so many friends on the way has this length and grows with each. */
const TOP: Stretch[] = [
  [0, 0, 22],
  [5, 110, 27],
  [11, 268, 14],
];
const MIDDLE: Stretch[] = [
  [12, 0, 0],
  [13, 16, 17.15],
];
const BOTTOM: Stretch[] = [
  [18, 0, 20],
  [20, 40, 14],
  [30, 180, 8],
];

/** How much of each part of the way is done. */
export function pathLengths(friends: number): typeof PATH {
  return {
    top: Math.min(PATH.top, lengthAt(TOP, friends)),
    middle: Math.min(PATH.middle, lengthAt(MIDDLE, friends)),
    bottom: Math.min(PATH.bottom, lengthAt(BOTTOM, friends)),
  };
}

function lengthAt(stretches: readonly Stretch[], friends: number): number {
  const stretch = stretches.findLast(([from]) => friends >= from);
  return stretch ? stretch[1] + stretch[2] * (friends - stretch[0]) : 0;
}

interface Amounts {
  inviteSend: number;
  inviteNumber: number;
  prizeState: Record<string, number>;
  prizeInfo: Record<string, { reward: { chips: number } }>;
}

/** Chips that friends have brought so far. */
export function earned({ inviteSend, inviteNumber, prizeState, prizeInfo }: Amounts): number {
  const claimed = Object.entries(prizeInfo).filter(([tier]) => prizeState[tier] === CLAIMED);
  return claimed.reduce((sum, [, { reward }]) => sum + reward.chips, inviteSend * inviteNumber);
}

/** Chips for as many friends as are paid for. */
export function mostToEarn({ inviteSend, prizeInfo }: Amounts): number {
  return Object.values(prizeInfo).reduce((sum, { reward }) => sum + reward.chips, inviteSend * TIERS.at(-1)!);
}
