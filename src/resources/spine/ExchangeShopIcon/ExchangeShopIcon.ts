/*
 * Hands the exchange picture to barIcon with the name "play".
 */
import { barIcon } from '../icons';

export default barIcon('icon/exchange', 4, 'play');
