/*
 * Hands the lobby's blessing picture to barIcon, named "play2".
 */
import { barIcon } from '../icons';

export default barIcon('lobby/icon-blessing', 3, 'play2');
