/*
 * Hands the lobby's feast picture to barIcon, named "play".
 */
import { barIcon } from '../icons';

export default barIcon('lobby/icon-feast', 9, 'play');
