import { effect } from '../../../../engine';
import { headLight, lasting } from '../../headLight';

/** The winner, until the next hand. */
export default effect(headLight, { play: lasting() });
