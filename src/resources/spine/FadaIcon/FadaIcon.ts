import { clip, joint, skeleton } from '../../../engine';
import { hop, iconJoints } from '../icons';

const SECONDS = 8;

/** The top-up stall of the lower bar, in its lantern's light. */
export default skeleton(
  [
    joint('glow', { picture: 'light/glow', width: 150, height: 104, y: -10, opacity: 0.8 }),
    ...iconJoints('icon/shop', 1.28),
  ],
  { play: clip(SECONDS, hop(1, 4)) },
);
