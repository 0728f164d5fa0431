/*
 * Exports a call whose clip `play` is made from `open`.
 */
import { call } from '../../call';

export default call({ play: 'open' }, 0.6);
