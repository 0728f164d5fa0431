/*
 * Plays `lost`; as that hides the crown, 196 matters only for `head`, at 196 - 94 = 102.
 */
import { lost, outcome } from '../../outcome';

export default outcome({ play: lost }, 0, 196);
