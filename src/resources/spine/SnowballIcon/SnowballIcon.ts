/*
 * Hops 11 × 1.15 = 12.65 seconds into the 14 second round.
 */
import { barIcon } from '../icons';

export default barIcon('lobby/icon-snow', 11, 'play');
