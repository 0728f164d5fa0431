/*
 * Hands the friends picture to barIcon with the name "play".
 */
import { barIcon } from '../icons';

export default barIcon('icon/friends', 11, 'play');
