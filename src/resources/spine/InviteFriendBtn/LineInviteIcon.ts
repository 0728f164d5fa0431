/*
 * Hands the lobby's invite picture to barIcon, named "play".
 */
import { barIcon } from '../icons';

export default barIcon('lobby/icon-invite', 11, 'play');
