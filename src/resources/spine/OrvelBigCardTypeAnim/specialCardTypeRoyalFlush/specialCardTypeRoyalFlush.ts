/*
 * The royal-flush call as "play", with the LONG_CALL setting.
 */
import { call, LONG_CALL } from '../../call';

export default call({ play: 'royal-flush' }, 1, LONG_CALL);
