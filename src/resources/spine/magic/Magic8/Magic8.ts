import { magic } from '../../magic';

export default magic(8, { pieces: ['gift/rose', 'gift/red-heart'] });
