/*
 * Exports a call whose clip `play` is made from `gone-out`.
 */
import { call } from '../../call';

export default call({ play: 'gone-out' }, 0.6);
