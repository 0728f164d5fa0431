/*
 * Exports a call whose clip `play` is made from `won`.
 */
import { call } from '../../call';

export default call({ play: 'won' }, 0.6);
