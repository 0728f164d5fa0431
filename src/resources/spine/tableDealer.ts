import { type ClipData, clip, type JointMotion, type SkeletonData, skeleton } from '../../engine';
import { dealerJoints } from './dealer';
import { hidden } from './motions';

/** Her blouses under table-dealer/, one that stands off each felt. */
type Clothes = 'chilli' | 'korrin' | 'orvel' | 'dice';

const RESTING = 6;
const KISS = 2.2;
const KNOCK = 0.9;

/** 1 where one pose gives way to the other, and back. */
const between = (from: number, to: number, outside: 0 | 1): JointMotion['opacity'] => [
  [from, outside],
  [from + 0.15, 1 - outside],
  [to, 1 - outside],
  [to + 0.15, outside],
];

const breathing = (seconds: number): JointMotion => ({
  scaleY: [
    [0, 1],
    [seconds / 4, 1.012, 'sineInOut'],
    [seconds / 2, 1, 'sineInOut'],
    [(seconds * 3) / 4, 1.012, 'sineInOut'],
    [seconds, 1, 'sineInOut'],
  ],
});

/** Looks round the table, breathes and blinks. */
const eye: ClipData = clip(RESTING, {
  body: breathing(RESTING),
  head: {
    rotation: [
      [0, 0],
      [1.6, 3, 'sineInOut'],
      [2.6, 3],
      [4, -3, 'sineInOut'],
      [5, -2],
      [RESTING, 0, 'sineInOut'],
    ],
    picture: [
      [0, 'table-dealer/head'],
      [1.5, 'table-dealer/head-shut'],
      [1.62, 'table-dealer/head'],
      [4.6, 'table-dealer/head-shut'],
      [4.72, 'table-dealer/head'],
    ],
  },
  'arm-left-kissing': hidden,
  'hand-kissing': hidden,
  hearts: hidden,
});

/** Thanks for a tip: blows a kiss with three hearts. */
const kiss: ClipData = clip(KISS, {
  body: breathing(KISS),
  head: {
    rotation: [
      [0, 0],
      [0.4, -5, 'sineOut'],
      [1.4, 4, 'sineInOut'],
      [KISS, 0, 'sineInOut'],
    ],
    picture: [
      [0, 'table-dealer/head-kissing'],
      [1.1, 'table-dealer/head-smiling'],
      [1.8, 'table-dealer/head-smiling-shut'],
      [1.92, 'table-dealer/head-smiling'],
    ],
  },
  'arm-left-resting': { opacity: between(0, KISS - 0.3, 1) },
  'hand-left-resting': { opacity: between(0, KISS - 0.3, 1) },
  'arm-left-kissing': {
    opacity: between(0, KISS - 0.3, 0),
    rotation: [
      [0.6, 0],
      [1, -10, 'sineOut'],
      [1.9, 0, 'sineInOut'],
    ],
  },
  'hand-kissing': { opacity: between(0, KISS - 0.3, 0) },
  hearts: {
    opacity: [
      [0.6, 0],
      [0.8, 1],
      [1.4, 1],
      [1.9, 0, 'sineIn'],
    ],
    scale: [
      [0.6, 0.2],
      [1.2, 1.2, 'backOut'],
    ],
    y: [
      [0.6, 0],
      [1.9, 46, 'sineOut'],
    ],
    x: [
      [0.6, 0],
      [1.9, -18, 'sineInOut'],
    ],
  },
});

/** Knocks on the table twice: what her hands do below is seen by her shoulders. */
const knock: ClipData = clip(KNOCK, {
  body: {
    y: [
      [0, -5],
      [0.08, 0, 'sineOut'],
      [0.14, -7, 'sineIn'],
      [0.4, 0, 'backOut'],
    ],
  },
  head: {
    rotation: [
      [0, 0],
      [0.2, 4, 'sineOut'],
      [KNOCK, 0, 'sineInOut'],
    ],
    picture: [[0, 'table-dealer/head-smiling']],
  },
  'arm-left-kissing': hidden,
  'hand-kissing': hidden,
  hearts: hidden,
});

/** The dealer behind a table: "eye" while she waits, "kiss" as a thank-you, "knock" when bets open. */
export const tableDealer = (clothes: Clothes): SkeletonData =>
  skeleton(
    dealerJoints(
      [
        ['body'],
        ['head', 'body'],
        ['arm-right-resting', 'body'],
        ['hand-right-resting', 'arm-right-resting'],
        ['arm-left-resting', 'body'],
        ['hand-left-resting', 'arm-left-resting'],
        ['arm-left-kissing', 'body'],
        ['hand-kissing', 'arm-left-kissing'],
        ['hearts', 'body'],
      ],
      { folder: 'table-dealer', clothes: `table-dealer/${clothes}`, scale: 1.16 },
    ),
    { eye, kiss, knock },
  );
