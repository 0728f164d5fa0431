import { effect } from '../../../../engine';
import { explode, explosion } from '../../explosion';

/** The bomb has reached its player. */
export default effect(explosion, { play: explode });
