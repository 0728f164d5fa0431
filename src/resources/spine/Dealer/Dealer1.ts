/*
 * The welcoming dealer with the plain "hand-holding" picture, without cards.
 */
import { welcomingDealer } from '../welcomingDealer';

export default welcomingDealer('hand-holding');
