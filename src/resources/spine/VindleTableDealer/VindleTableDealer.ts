/*
 * Exports what the shared tableDealer builds when given "chilli".
 */
import { tableDealer } from '../tableDealer';

export default tableDealer('chilli');
