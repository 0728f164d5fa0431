import { clip, joint, type NumberKey, skeleton } from '../../../engine';

const UP = 92;
const DOWN = -62;
const SECONDS = 0.75;

/** A pull towards the player: the rod shortens, the knob comes nearer, and the spring takes both back. */
const pull = (rest: number, pulled: number): NumberKey[] => [
  [0, rest],
  [0.2, pulled, 'quadIn'],
  [0.34, pulled],
  [SECONDS, rest, 'backOut'],
];

/** The lever at the side of the slot machine. */
export default skeleton(
  [
    joint('joint', { picture: 'slot/lever-joint' }),
    joint('rod', { picture: 'slot/lever-rod', anchorY: 0.04 }),
    joint('knob', { picture: 'slot/lever-knob', y: UP }),
  ],
  {
    play2: clip(SECONDS, {
      rod: { scaleY: pull(1, DOWN / UP) },
      knob: { y: pull(0, DOWN - UP), scale: pull(1, 1.18) },
    }),
  },
);
