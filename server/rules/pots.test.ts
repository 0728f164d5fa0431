/*
 * Checks how stakes are split into pots and how a pot is shared out. Short texts stand for the
 * stakes, and the expected pots are listed from the lowest level up.
 */
import { expect, test } from 'vitest';
import { potsOf, type Stake, sharePot } from './pots';

/** Seats in order; `!` after the chips means all-in, `x` folded. */
function stakes(text: string): Stake[] {
  // The number is read up to the first other sign, so 50!x is 50 chips, all-in and folded.
  return text.split(' ').map((entry, seatId) => ({
    seatId,
    chips: Number.parseInt(entry, 10),
    isAllIn: entry.includes('!'),
    hasFolded: entry.includes('x'),
  }));
}

// For 50! 200 200 each pays 50 into the first pot, 150, and two pay 150 more into the second, 300.
// Folded chips count in a pot, but their seat can't win it.
test.each([
  ['one pot while nobody is all-in', '100 100 100x 40x', [[340, [0, 1]]]],
  [
    'an all-in splits',
    '50! 200 200',
    [
      [150, [0, 1, 2]],
      [300, [1, 2]],
    ],
  ],
  [
    'equal all-ins share a border',
    '50! 50! 200 200',
    [
      [200, [0, 1, 2, 3]],
      [300, [2, 3]],
    ],
  ],
  [
    'chips nobody matched come back as a pot of their own',
    '50! 200 120x',
    [
      [150, [0, 1]],
      [220, [1]],
    ],
  ],
  [
    'the border stays when the all-in player leaves',
    '50!x 200 200',
    [
      [150, [1, 2]],
      [300, [1, 2]],
    ],
  ],
  [
    'those who stayed win a pot whose payers all left',
    '50! 200x 200x',
    [
      [150, [0]],
      [300, [0]],
    ],
  ],
  [
    'three levels',
    '10! 30! 60! 60',
    [
      [40, [0, 1, 2, 3]],
      [60, [1, 2, 3]],
      [60, [2, 3]],
    ],
  ],
] as const)('%s', (_name, text, pots) => {
  expect(potsOf(stakes(text))).toEqual(pots.map(([chips, seats]) => ({ chips, seats })));
});

// 101 among three is 33 each, and the 2 left over go to seats 0 and 1.
test.each([
  ['the stronger hand', 90, [5, 9, 7], [[1, 90]]],
  [
    'equal hands',
    90,
    [5, 5, 1],
    [
      [0, 45],
      [1, 45],
    ],
  ],
  [
    'equal hands, odd chips to the first seats',
    101,
    [5, 5, 5],
    [
      [0, 34],
      [1, 34],
      [2, 33],
    ],
  ],
] as const)('a pot goes to %s', (_name, chips, strengths, shares) => {
  // The strengths stand in the order of the seats.
  const won = sharePot({ chips, seats: [0, 1, 2] }, (seatId) => strengths[seatId]!);
  expect(won.map((share) => [share.seatId, share.chips])).toEqual(shares);
});
