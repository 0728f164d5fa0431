/*
 * Hands the lobby's limited-offer picture to barIcon, named "play".
 */
import { barIcon } from '../icons';

export default barIcon('lobby/icon-limited', 10, 'play');
