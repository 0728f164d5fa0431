import { magic } from '../../magic';

export default magic(7);
