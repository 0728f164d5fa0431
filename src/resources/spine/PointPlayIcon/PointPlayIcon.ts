/*
 * Hands the rank picture to barIcon with the name "play".
 */
import { barIcon } from '../icons';

export default barIcon('icon/rank', 1, 'play');
