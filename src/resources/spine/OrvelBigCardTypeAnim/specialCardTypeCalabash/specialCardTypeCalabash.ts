/*
 * The full-house call as "play", with the LONG_CALL setting.
 */
import { call, LONG_CALL } from '../../call';

export default call({ play: 'full-house' }, 1, LONG_CALL);
