/*
 * The flush call as "play", with call()'s own defaults.
 */
import { call } from '../../call';

export default call({ play: 'flush' });
