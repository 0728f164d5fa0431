import { clip, joint, skeleton } from '../../../engine';
import { glimpse, hidden, swell, waver } from '../motions';

const TURN = 4;
const WIN = 1.4;

/** The folded slot machine at the edge of a table: it rattles while the reels turn and shines when they have paid. */
export default skeleton(
  [
    joint('glow', { picture: 'light/glow', width: 190, height: 170, opacity: 0 }),
    joint('case', { picture: 'slot/edge' }),
  ],
  {
    play1: clip(TURN, { glow: hidden, case: { x: waver(0, TURN, 0.16, 2.5) } }),
    play2: clip(WIN, { glow: { opacity: glimpse(0, WIN) }, case: { scale: swell(WIN / 2, 1.18) } }),
  },
);
