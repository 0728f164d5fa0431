import { effect } from '../../../../engine';
import { flare, headLight } from '../../headLight';

/** A big hand won the pot. */
export default effect(headLight, { play: flare(2) });
