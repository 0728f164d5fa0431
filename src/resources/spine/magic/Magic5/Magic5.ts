import { magic } from '../../magic';

export default magic(5, { pieces: ['gift/sweat-droplets', 'effect/puff'] });
