/*
 * Hands the lobby's luck picture to barIcon, named "play2".
 */
import { barIcon } from '../icons';

export default barIcon('lobby/icon-luck', 5, 'play2');
