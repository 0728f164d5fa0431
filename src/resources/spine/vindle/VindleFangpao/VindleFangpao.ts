/*
 * Exports a call whose clip `play` is made from `bomb`.
 */
import { call } from '../../call';

export default call({ play: 'bomb' }, 0.6);
