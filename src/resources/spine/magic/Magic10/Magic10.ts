import { magic } from '../../magic';

export default magic(10, { pieces: ['light/spark', 'effect/puff'] });
