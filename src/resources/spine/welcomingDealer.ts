/*
 * Builds the greeting dealer as a skeleton with one clip, `play`, of 6 seconds. The joints are
 * named first, each with its parent, and the clip then moves them by those names. Every track ends
 * on the value it started from, so the clip can be repeated without a jump.
 */
import { clip, type SkeletonData, skeleton } from '../../engine';
import { dealerJoints } from './dealer';

/** She welcomes whoever opens the app, with tiles or cards in her hand: waves twice, looks round, blinks, breathes. */
export function welcomingDealer(hand: 'hand-holding' | 'hand-holding-cards'): SkeletonData {
  // Parents stand before their children. The name passed as `hand` becomes the joint's own name;
  // it has no track in the clip and simply follows `arm-right-holding`, which is why the same clip
  // serves both tiles and cards.
  const joints = dealerJoints(
    [
      ['body'],
      ['head-smiling', 'body'],
      ['arm-right-holding', 'body'],
      [hand, 'arm-right-holding'],
      ['arm-left-waving', 'body'],
      ['hand-waving', 'arm-left-waving'],
    ],
    { folder: 'dealer', scale: 3 },
  );
  // A new time has to be carried through to the closing key at 6 in its track. The tracks are out
  // of step on purpose of variety: the hand rests from 2.2 to 4.2, while the eyes shut for 0.12 at
  // 2.3 and at 5.1.
  return skeleton(joints, {
    play: clip(6, {
      body: {
        scaleY: [
          [0, 1],
          [1.5, 1.01, 'sineInOut'],
          [3, 1, 'sineInOut'],
          [4.5, 1.01, 'sineInOut'],
          [6, 1, 'sineInOut'],
        ],
      },
      'head-smiling': {
        rotation: [
          [0, -4],
          [1.4, 0, 'sineInOut'],
          [3.2, -5, 'sineInOut'],
          [4.6, -2, 'sineInOut'],
          [6, -4, 'sineInOut'],
        ],
        picture: [
          [0, 'dealer/head-smiling'],
          [2.3, 'dealer/head-smiling-shut'],
          [2.42, 'dealer/head-smiling'],
          [5.1, 'dealer/head-smiling-shut'],
          [5.22, 'dealer/head-smiling'],
        ],
      },
      'arm-left-waving': {
        rotation: [
          [0, 0],
          [0.4, -5, 'sineInOut'],
          [2, -3, 'sineInOut'],
          [2.6, 0, 'sineInOut'],
          [6, 0],
        ],
      },
      'hand-waving': {
        rotation: [
          [0, 0],
          [0.35, -14, 'sineInOut'],
          [0.7, 12, 'sineInOut'],
          [1.05, -14, 'sineInOut'],
          [1.4, 12, 'sineInOut'],
          [1.75, -10, 'sineInOut'],
          [2.2, 0, 'sineInOut'],
          [4.2, 0],
          [5, -4, 'sineInOut'],
          [6, 0, 'sineInOut'],
        ],
      },
      'arm-right-holding': {
        rotation: [
          [0, 0],
          [3, 1.5, 'sineInOut'],
          [6, 0, 'sineInOut'],
        ],
      },
    }),
  });
}
