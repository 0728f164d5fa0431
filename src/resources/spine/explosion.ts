/*
 * Holds the joints of a blast apart from the clip that moves them, for other effects to build on.
 * The clip finds its joints by name, so the two belong together.
 */
import { type ClipData, clip, joint } from '../../engine';
import { burst } from './burst';
import { fade, pop } from './motions';

/**
 * Without `from` they start at 0, and they shrink to nothing at 1, the full length of the clip.
 */
const pieces = burst('piece', {
  count: 12,
  pictures: ['effect/star', 'effect/puff', 'light/spark'],
  to: 1,
  reach: 150,
  fall: 40,
});

/** Something blows up. */
export const explosion = [
  joint('glow', { picture: 'light/glow', scale: 1.5 }),
  joint('blast', { picture: 'effect/collision', scale: 1.3 }),
  ...pieces.joints,
];

export const explode: ClipData = clip(1, {
  ...pieces.motions,
  glow: { scale: pop(0, 0.15), opacity: fade(0.3, 0.5) },
  blast: { scale: pop(0, 0.2), opacity: fade(0.4) },
});
