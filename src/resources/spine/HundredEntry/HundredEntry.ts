import { clip, skeleton } from '../../../engine';
import { hop, iconJoints } from '../icons';

const SECONDS = 8;

/** The way to the hundred-player table in the lower bar. */
export default skeleton(iconJoints('lobby/icon-hundred'), { animation: clip(SECONDS, hop(5)) });
