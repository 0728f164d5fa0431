import { magic } from '../../magic';

export default magic(3, { pieces: ['gift/tomato'] });
