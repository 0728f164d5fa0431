import { clip, effect, joint } from '../../../../engine';
import { explode, explosion } from '../../explosion';
import { hidden, pop, without } from '../../motions';

/**
 * What goes through the whole room: "bomb_1" a rocket that climbs out of sight, "bomb_2" its landing on a player,
 * "call" a rocket that pulls the winner's call across the table.
 */
export default effect(
  [
    joint('rocket', { picture: 'gift/rocket', scale: 1.8, rotation: -45 }),
    joint('words', { picture: 'words/gone-out' }),
    ...explosion,
  ],
  {
    bomb_1: clip(1.4, {
      ...without(explosion),
      words: hidden,
      rocket: {
        scale: pop(0, 0.3),
        x: [
          [0.3, 0],
          [0.36, -5],
          [0.42, 5],
          [0.48, -5],
          [0.54, 5],
          [0.6, 0],
        ],
        y: [
          [0.6, 0],
          [0.75, -20, 'sineOut'],
          [1.4, 520, 'quadIn'],
        ],
      },
    }),
    bomb_2: { ...explode, joints: { ...explode.joints, rocket: hidden, words: hidden } },
    call: clip(2.4, {
      ...without(explosion),
      rocket: {
        rotation: [[0, 90]],
        x: [
          [0, -760],
          [2.4, 900, 'sineInOut'],
        ],
      },
      words: {
        x: [
          [0, -940],
          [2.4, 720, 'sineInOut'],
        ],
        y: [
          [0, 0],
          [0.6, 6, 'sineInOut'],
          [1.2, -6, 'sineInOut'],
          [1.8, 6, 'sineInOut'],
          [2.4, 0, 'sineInOut'],
        ],
      },
    }),
  },
);
