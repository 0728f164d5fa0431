import { call } from '../../call';

export default call({ play: 'royal-flush' });
