/*
 * Three calls in one; the key "Straight Flush" contains a space.
 */
import { call } from '../../call';

export default call({ Quad: 'quad', 'Straight Flush': 'straight-flush', Royalflush: 'royal-flush' }, 0.8);
