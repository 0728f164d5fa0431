import { effect } from '../../../engine';
import { flare, headLight } from '../headLight';

/** The winner of a hand. */
export default effect(headLight, { play1: flare() });
