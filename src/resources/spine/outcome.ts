import { type ClipData, clip, effect, joint, type SkeletonData } from '../../engine';
import { burst } from './burst';
import { glimpse, hidden, pop, turn, without } from './motions';

const SECONDS = 2.4;
const CONFETTI = [1, 2, 3, 4, 5].map((n) => `prize/confetti-${n}`);

const confetti = burst('confetti', {
  count: 30,
  pictures: CONFETTI,
  from: 0.1,
  to: 2.2,
  reach: 420,
  height: 0.66,
  fall: 150,
});

const ribbon: ClipData['joints'][string] = {
  y: [
    [0, 220],
    [0.25, 0, 'backOut'],
  ],
  opacity: [
    [0, 0],
    [0.1, 1],
  ],
};

/** A crowned ribbon in light and confetti. It stays until it is taken away. */
const feast = (words: string): ClipData =>
  clip(SECONDS, {
    ...confetti.motions,
    rays: {
      rotation: turn(SECONDS, 28),
      scale: [
        [0, 0.3],
        [0.35, 1, 'circleOut'],
      ],
    },
    glow: { scale: pop(0, 0.3) },
    crown: {
      scale: pop(0.25),
      rotation: [
        [0.25, -20],
        [0.55, 0, 'backOut'],
      ],
    },
    ribbon,
    words: { picture: [[0, words]], scale: pop(0.2) },
  });

/** The player won. */
export const won = feast('words/won');
/** The jackpot opened for him. */
export const jackpot = feast('words/jackpot');

/** The player lost: the ribbon comes without a feast. */
export const lost: ClipData = clip(SECONDS, {
  ...without(confetti.joints),
  rays: hidden,
  glow: { opacity: glimpse(0, SECONDS, 0.6).map(([time, value, easing]) => [time, value * 0.4, easing]) },
  crown: hidden,
  ribbon,
  words: { picture: [[0, 'words/lost']], scale: pop(0.2) },
});

/** How a hand ended for the player, by the names under which it is asked for. */
export const outcome = (clips: Record<string, ClipData>, y = 0, crownY = 78): SkeletonData =>
  effect(
    [
      joint('all', { y }),
      joint('rays', { parent: 'all', picture: 'light/rays', opacity: 0.6 }),
      joint('glow', { parent: 'all', picture: 'light/glow', scale: 2.4 }),
      // for whoever it is about
      joint('head', { parent: 'all', y: crownY - 94 }),
      joint('crown', { parent: 'all', picture: 'prize/crown', y: crownY }),
      joint('ribbon', { parent: 'all', picture: 'prize/ribbon' }),
      joint('words', { parent: 'ribbon', y: 8 }),
      ...confetti.joints.map((piece) => ({ ...piece, parent: 'all' })),
    ],
    clips,
  );
