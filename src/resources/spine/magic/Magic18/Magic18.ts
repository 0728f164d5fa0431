import { magic } from '../../magic';

export default magic(18, { pieces: ['prize/confetti-1', 'prize/confetti-2', 'prize/confetti-3', 'effect/star'] });
