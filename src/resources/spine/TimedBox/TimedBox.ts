import { clip, joint, skeleton } from '../../../engine';
import { hop, iconJoints, still } from '../icons';

const SECONDS = 14;

/** "play1" while the chest counts down, "play2" when it can be opened: it glows, and hops in its turn. */
export default skeleton(
  [joint('glow', { picture: 'light/glow', width: 118, height: 118 }), ...iconJoints('icon/chest')],
  {
    play1: { ...still, joints: { ...still.joints, glow: { opacity: [[0, 0]] } } },
    play2: clip(SECONDS, hop(0, 10)),
  },
);
