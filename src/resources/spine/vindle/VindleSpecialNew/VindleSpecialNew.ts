/*
 * Exports a call whose clip `play` is made from `special`.
 */
import { call } from '../../call';

export default call({ play: 'special' }, 0.6);
