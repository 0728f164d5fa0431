import { clip, joint, skeleton } from '../../../engine';
import { wink } from '../icons';

const SECONDS = 3.2;

/** A wink of light on the corner of the chosen tab. */
export default skeleton([joint('spark', { picture: 'light/spark', x: 54, y: 24, scale: 0.8 })], {
  play2: clip(SECONDS, { spark: wink(0.6) }),
});
