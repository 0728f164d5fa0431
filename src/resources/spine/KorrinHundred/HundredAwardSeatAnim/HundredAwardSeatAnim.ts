import { effect } from '../../../../engine';
import { headLight, lasting } from '../../headLight';

/** Who won at a table of a hundred. */
export default effect(headLight, { play2: lasting() });
