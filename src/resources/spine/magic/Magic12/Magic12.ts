import { magic } from '../../magic';

export default magic(12, { pieces: ['effect/collision', 'effect/star'], rotation: -45 });
