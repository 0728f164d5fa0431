import { call } from '../../call';

export default call({ play: 'full-house' });
