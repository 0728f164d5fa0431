/*
 * Plays nine sparks around a glow that swells in 0.2 and has faded by 0.65, just within the clip
 * of 0.7.
 */
import { clip, effect, joint } from '../../../../engine';
import { burst } from '../../burst';
import { fade, pop } from '../../motions';

const sparks = burst('spark', { count: 9, pictures: ['light/spark'], to: 0.7, reach: 70, scale: 0.7 });

/** A star has reached the multiplier. */
export default effect([joint('glow', { picture: 'light/glow', scale: 0.7 }), ...sparks.joints], {
  play: clip(0.7, { ...sparks.motions, glow: { scale: pop(0, 0.2), opacity: fade(0.25, 0.4) } }),
});
