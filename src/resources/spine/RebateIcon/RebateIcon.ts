/*
 * Hands the lobby's rebate picture to barIcon, named "play2".
 */
import { barIcon } from '../icons';

export default barIcon('lobby/icon-rebate', 6, 'play2');
