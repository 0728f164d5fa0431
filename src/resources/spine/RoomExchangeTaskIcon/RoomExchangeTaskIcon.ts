/*
 * Hands the exchange picture to barIcon with 3 and "play".
 */
import { barIcon } from '../icons';

export default barIcon('icon/exchange', 3, 'play');
