/*
 * Hands the activity picture to barIcon with the name "play2".
 */
import { barIcon } from '../icons';

export default barIcon('icon/activity', 1, 'play2');
