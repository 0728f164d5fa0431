import { type ClipData, clip, effect, joint, type NumberKey, type SkeletonData } from '../../engine';
import { burst } from './burst';
import { fade, glimpse, pop, turn } from './motions';

const SECONDS = 1.9;
/** For the greatest moments. */
export const LONG_CALL = 5;

const stars = burst('star', {
  count: 12,
  pictures: ['effect/star', 'light/spark', 'light/spark'],
  from: 0.12,
  to: 1.3,
  reach: 220,
  height: 0.5,
  fall: 30,
  scale: 0.7,
});

/** A long call beats once more every second and a half. */
const beats = (seconds: number): NumberKey[] =>
  Array.from({ length: Math.floor((seconds - 0.4) / 1.5) }, (_, i) => 0.75 + 1.5 * i).flatMap((at): NumberKey[] => [
    [at, 1],
    [at + 0.15, 1.1, 'sineOut'],
    [at + 0.35, 1, 'sineInOut'],
  ]);

const words = (name: string, seconds: number): ClipData =>
  clip(seconds, {
    ...stars.motions,
    rays: { rotation: turn(seconds, (24 * seconds) / SECONDS), scale: pop(0, 0.4), opacity: glimpse(0, seconds, 0.3) },
    glow: { scale: pop(0, 0.4), opacity: fade(seconds - 0.35) },
    words: {
      picture: [[0, `words/${name}`]],
      scale: [[0.05, 0], [0.3, 1, 'backOut'], ...beats(seconds)],
      opacity: fade(seconds - 0.3),
    },
  });

/** Golden words that leap out over the table and go: for each clip the name of its picture under words/. */
export const call = (clips: Record<string, string>, scale = 1, seconds = SECONDS): SkeletonData =>
  effect(
    [
      joint('all', { scale }),
      joint('rays', { parent: 'all', picture: 'light/rays', scale: 0.4, opacity: 0.6 }),
      joint('glow', { parent: 'all', picture: 'light/glow', width: 460, height: 210 }),
      ...stars.joints.map((star) => ({ ...star, parent: 'all' })),
      joint('words', { parent: 'all' }),
    ],
    Object.fromEntries(Object.entries(clips).map(([name, picture]) => [name, words(picture, seconds)])),
  );

/** Words without a feast: they sink in and fade. */
export const sigh = (picture: string, scale = 1): SkeletonData =>
  effect([joint('words', { picture: `words/${picture}`, scale })], {
    play: clip(1.6, {
      words: {
        y: [
          [0, 40],
          [0.3, 0, 'quadOut'],
          [1.3, 0],
          [1.6, -14, 'quadIn'],
        ],
        opacity: glimpse(0, 1.6, 0.3),
      },
    }),
  });
