import { magic } from '../../magic';

export default magic(1, { pieces: ['gift/red-heart'] });
