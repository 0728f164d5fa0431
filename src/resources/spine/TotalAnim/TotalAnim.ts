import type { ClipData } from '../../../engine';
import { hidden } from '../motions';
import { lost, outcome, won } from '../outcome';

/** Light belongs behind the window on which the ribbon lies. */
const unlit = (clip: ClipData): ClipData => ({ ...clip, joints: { ...clip.joints, rays: hidden, glow: hidden } });

export default outcome({ play1: unlit(won), play2: unlit(lost) });
