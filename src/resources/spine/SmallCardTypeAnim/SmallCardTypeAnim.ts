/*
 * Maps each clip name to its picture under words/, at 0.45 scale.
 */
import { call } from '../call';

export default call(
  {
    Set: 'set',
    Straight: 'straight',
    Flush: 'flush',
    'Full house': 'full-house',
    Quad: 'quad',
    'Straight flush': 'straight-flush',
    'Royal flush': 'royal-flush',
  },
  0.45,
);
