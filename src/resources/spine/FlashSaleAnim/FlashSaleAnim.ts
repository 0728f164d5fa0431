/*
 * Hands the flash picture to barIcon with the name "play".
 */
import { barIcon } from '../icons';

export default barIcon('icon/flash', 7, 'play');
