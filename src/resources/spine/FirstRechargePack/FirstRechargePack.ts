/*
 * Hands the gift picture to barIcon with the name "play2".
 */
import { barIcon } from '../icons';

export default barIcon('icon/gift', 2, 'play2');
