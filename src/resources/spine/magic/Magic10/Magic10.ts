/*
 * Runs landing, pecking, crowing and leaving on one clock. The feathers fly around the landing at
 * 0.22, a star belongs to each peck, and the notes begin just after CROWS. From 2.3 the rooster
 * rises out of the picture and fades in the last 0.2 seconds.
 */
import { clip, effect, joint, type NumberKey } from '../../../../engine';
import { burst } from '../../burst';
import { waver } from '../../motions';

const SECONDS = 2.6;
/**
 * The last peck ends at 0.79 + 0.18 = 0.97. The crowing keys follow the pecks in the same rotation
 * track, so an earlier start would put their times out of order.
 */
const CROWS = 1;

const feathers = burst('feather', {
  count: 7,
  pictures: ['magic/feather'],
  from: 0.2,
  to: 1.6,
  reach: 95,
  fall: 80,
  y: 50,
});
/**
 * The negative fall lets the notes drift upwards, and the last is gone at 2.3, as the rooster
 * leaves.
 */
const notes = burst('note', {
  count: 5,
  pictures: ['magic/note'],
  from: CROWS + 0.05,
  to: 2.3,
  reach: 80,
  fall: -40,
  height: 0.7,
  x: -44,
  y: 100,
  seed: 2,
});

/** Down and up again, three times before the song. */
const pecks: NumberKey[] = [0.35, 0.57, 0.79].flatMap((from): NumberKey[] => [
  [from, 0],
  [from + 0.08, -38, 'quadIn'],
  [from + 0.18, 0, 'quadOut'],
]);
/**
 * Starts 0.07 after its peck, just before the head is lowest at 0.08. It lasts 0.22, the distance
 * between pecks, so the first is gone at 0.64 when the second begins.
 */
const star = (from: number) => ({
  scale: [
    [from, 0],
    [from + 0.08, 1.1, 'backOut'],
    [from + 0.22, 0],
  ] as const,
});

/** A rooster lands on the head, takes three pecks, and then tells the whole table what time it is. */
export default effect(
  [
    ...feathers.joints,
    joint('rooster', { picture: 'magic/rooster', y: 42, anchorY: 0.08 }),
    joint('star1', { picture: 'magic/dizzy', x: -40, y: 44 }),
    joint('star2', { picture: 'magic/dizzy', x: -46, y: 34 }),
    joint('star3', { picture: 'magic/dizzy', x: -38, y: 50 }),
    ...notes.joints,
  ],
  {
    boom: clip(SECONDS, {
      ...feathers.motions,
      ...notes.motions,
      star1: star(0.42),
      star2: star(0.64),
      star3: star(0.86),
      rooster: {
        y: [
          [0, 120],
          [0.22, 0, 'quadIn'],
          [2.3, 0],
          [SECONDS, 150, 'quadIn'],
        ],
        rotation: [
          ...pecks,
          ...waver(CROWS, 2.25, 0.16, 5).map(([time, way, ease]): NumberKey => [time, way + 12, ease]),
        ],
        scaleY: [
          [0.2, 1],
          [0.27, 0.75, 'quadOut'],
          [0.35, 1, 'backOut'],
          [CROWS, 1],
          [CROWS + 0.12, 1.22, 'backOut'],
          [2.2, 1.22],
          [2.3, 0.85],
          [2.4, 1.1],
        ],
        opacity: [
          [2.4, 1],
          [SECONDS, 0],
        ],
      },
    }),
  },
);
