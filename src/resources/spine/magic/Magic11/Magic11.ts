/*
 * Drops the heap, lets it wobble to rest and then brings smell and flies. The landing is over at
 * 0.72, while the company arrives from 0.5. Heap and flies share the same closing keys and so
 * vanish together.
 */
import { clip, effect, type JointMotion, joint, type NumberKey } from '../../../../engine';
import { orbit } from '../../motions';

const SECONDS = 2.1;
/**
 * The fall ends here and the squash begins, with all its keys counted from this moment: at 0.3 the
 * heap is 1.4 wide and 0.5 high.
 */
const LANDS = 0.22;

/**
 * Begins at 1 because it continues tracks that already stand at full size. SECONDS must stay above
 * 1.8, or the two keys change order.
 */
const leave: NumberKey[] = [
  [1.8, 1],
  [SECONDS, 0, 'backIn'],
];

/**
 * Each puff takes 0.8 seconds and starts 0.3 after the one before, so they overlap. The last runs
 * from 1.1 to 1.9, inside the clip.
 */
const smelling = (from: number): JointMotion => ({
  y: [
    [from, 0],
    [from + 0.8, 42, 'sineOut'],
  ],
  opacity: [
    [from, 0],
    [from + 0.2, 1],
    [from + 0.5, 1],
    [from + 0.8, 0],
  ],
});
/**
 * The scale stands after the spread so that it wins over any scale from orbit. The phase sets the
 * two flies apart on the same path.
 */
const buzzing = (phase: number): JointMotion => ({
  ...orbit(0.5, 2, 0.9, { x: 62, y: 20 }, phase),
  scale: [[0.5, 0], [0.6, 1], ...leave],
});

/** It comes from above, sits well, and soon has company. */
export default effect(
  [
    joint('smell1', { picture: 'magic/smell', x: -40, y: 62 }),
    joint('smell2', { picture: 'magic/smell', x: 2, y: 96 }),
    joint('smell3', { picture: 'magic/smell', x: 42, y: 64 }),
    joint('heap', { picture: 'magic/pile-of-poo', y: 20, anchorY: 0 }),
    joint('fly1', { picture: 'magic/fly', y: 70 }),
    joint('fly2', { picture: 'magic/fly', y: 62, scaleX: -1 }),
  ],
  {
    boom: clip(SECONDS, {
      smell1: smelling(0.5),
      smell2: smelling(0.8),
      smell3: smelling(1.1),
      fly1: buzzing(0),
      fly2: buzzing(0.45),
      heap: {
        y: [
          [0, 170],
          [LANDS, 0, 'quadIn'],
        ],
        scaleX: [
          [LANDS, 0.9],
          [LANDS + 0.08, 1.4, 'quadOut'],
          [LANDS + 0.22, 0.88, 'sineInOut'],
          [LANDS + 0.36, 1.1, 'sineInOut'],
          [LANDS + 0.5, 1, 'sineInOut'],
        ],
        scaleY: [
          [LANDS, 1.15],
          [LANDS + 0.08, 0.5, 'quadOut'],
          [LANDS + 0.22, 1.2, 'sineInOut'],
          [LANDS + 0.36, 0.92, 'sineInOut'],
          [LANDS + 0.5, 1, 'sineInOut'],
        ],
        scale: leave,
      },
    }),
  },
);
