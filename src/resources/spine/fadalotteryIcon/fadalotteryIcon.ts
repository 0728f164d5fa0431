/*
 * Hops 8 × 1.15 = 9.2 seconds into the 14 second round.
 */
import { barIcon } from '../icons';

export default barIcon('icon/wheel', 8, 'play1');
