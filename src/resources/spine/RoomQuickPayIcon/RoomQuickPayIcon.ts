/*
 * Hands the coin picture to barIcon with an extra 0.72.
 */
import { barIcon } from '../icons';

export default barIcon('kit/coin', 5, 'play', 0.72);
