/*
 * Makes one clip for each chat emoji out of a single set of joints: a face and eight pieces. MOODS
 * pairs an emoji id with a movement of the face and, for some, a spray of pieces. For each entry,
 * play() lays the movement under a common entrance and exit, and flying() turns the spray into
 * motions for the shared pieces. The clips are named "play" and the id, so an id missing from
 * MOODS has no clip.
 */
import { type ClipData, clip, effect, type JointMotion, joint, type NumberKey } from '../../../engine';
import { type BurstOptions, burst } from '../burst';
import { fade, without } from '../motions';

const SECONDS = 2.2;
/**
 * The face has popped up by 0.3, which is where swings() sets its first key, 0.05 before this.
 */
const BEGIN = 0.35;
/**
 * The swings are back at zero here, just as the face begins to shrink.
 */
const END = 1.9;
const PIECES = 8;
/** The middle of the head that it covers. */
const HEAD_Y = 12;
const SIZE = 1.26;

/** There and back again as often as there is time for. */
const swings = (period: number, from: number, to: number): NumberKey[] => {
  // Whole periods only, two halves each. A period of 0.26 fits 5.96 times into 1.55 seconds, so 5
  // periods give 10 keys; one longer than 1.55 gives none and the joint stays still.
  const halves = Math.floor((END - BEGIN) / period) * 2;
  // Even keys are "from", odd ones "to". For a period of 1.1 that is "from" at 0.35 and "to" at
  // 0.9.
  const middle = (i: number): NumberKey => [BEGIN + (i * period) / 2, i % 2 ? to : from, 'sineInOut'];
  // The count of halves is even, so the last swing ends on "to" and the closing key leads it back
  // to 0.
  return [[BEGIN - 0.05, 0], ...Array.from({ length: halves }, (_, i) => middle(i)), [END, 0, 'sineInOut']];
};

/**
 * The bob has half the period of the rocking, so the head goes up and down twice for each tilt to
 * and fro.
 */
const laugh: JointMotion = { y: swings(0.26, 0, 9), rotation: swings(0.52, -5, 5) };
const tremble: JointMotion = { x: swings(0.12, -3, 3), rotation: swings(0.24, -2, 2) };
const tilt: JointMotion = { rotation: swings(1.1, 0, 14) };
const sway: JointMotion = { rotation: swings(1.5, -9, 9), y: swings(1.5, 0, -5) };
const jump: JointMotion = { y: swings(0.5, 0, 22), rotation: swings(1, -10, 10) };

/**
 * Leaves out count and times, which flying() fixes for all sprays alike.
 */
type Spray = Pick<BurstOptions, 'pictures' | 'reach' | 'fall' | 'height' | 'scale' | 'seed'>;

const tears: Spray = { pictures: ['magic/water'], reach: 74, fall: 60, height: 0.6, scale: 0.8 };
const hearts: Spray = { pictures: ['magic/red-heart'], reach: 76, fall: -56, scale: 0.8 };
const stars: Spray = { pictures: ['effect/star', 'light/spark'], reach: 90, fall: 30, scale: 0.6 };
const sparks: Spray = { pictures: ['light/spark'], reach: 68, scale: 0.7 };
const steam: Spray = { pictures: ['magic/smoke'], reach: 84, fall: -40, height: 0.4, scale: 0.45 };
const confetti: Spray = {
  pictures: [1, 2, 3, 4, 5].map((i) => `prize/confetti-${i}`),
  reach: 96,
  fall: 80,
  scale: 1.5,
};

/** How each chat emoji moves, and what flies off it, by its id. */
const MOODS: Record<number, [mood: JointMotion, spray?: Spray]> = {
  1: [laugh, tears],
  2: [laugh, sparks],
  3: [jump, hearts],
  4: [tilt, sparks],
  5: [tilt, hearts],
  6: [jump, stars],
  7: [jump, confetti],
  8: [tilt],
  9: [sway, sparks],
  11: [sway, tears],
  12: [tremble, { ...tears, seed: 3 }],
  14: [tremble, steam],
  15: [tremble, { ...tears, seed: 5 }],
  16: [sway],
};

/**
 * No picture here, since these joints serve every spray. The names piece0 to piece7 must match
 * those that burst() makes in flying().
 */
const pieces = Array.from({ length: PIECES }, (_, i) => joint(`piece${i}`, { y: HEAD_Y }));

/** All emoji share the same pieces; each gives them its own picture. */
function flying(spray: Spray): ClipData['joints'] {
  // Only names, pictures and scales are taken from these joints; their other settings are dropped
  // in favour of the shared pieces.
  const { joints, motions } = burst('piece', { count: PIECES, from: BEGIN, to: END, ...spray });
  return Object.fromEntries(
    joints.map(({ name, picture = '', scale = 1 }) => {
      // The shared piece has no scale of its own, so the spray's is multiplied into the keys: a
      // size of 1 at scale 0.8 becomes 0.8.
      const { scale: sizes = [], ...motion } = motions[name]!;
      return [
        name,
        { ...motion, scale: sizes.map(([at, size, ease]) => [at, size * scale, ease]), picture: [[0, picture]] },
      ];
    }),
  );
}

/**
 * The mood is spread first, so the face's picture, scale and opacity set here win over it.
 */
const play = (id: string, [mood, spray]: [JointMotion, Spray?]): ClipData =>
  clip(SECONDS, {
    ...(spray ? flying(spray) : without(pieces)),
    face: {
      ...mood,
      picture: [[0, `emoji/chatEmojiBubble_${id}`]],
      scale: [
        [0, 0.2],
        [0.3, SIZE, 'backOut'],
        [END, SIZE],
        [SECONDS, 0.6, 'backIn'],
      ],
      opacity: fade(SECONDS - 0.15, 0.15),
    },
  });

/** Emoji over the heads: "play" and the emoji's id. */
export default effect(
  [...pieces, joint('face', { y: HEAD_Y })],
  Object.fromEntries(Object.entries(MOODS).map(([id, mood]) => [`play${id}`, play(id, mood)])),
);
