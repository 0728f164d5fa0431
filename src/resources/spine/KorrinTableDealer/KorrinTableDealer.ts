/*
 * The shared table dealer, made for the "korrin" table.
 */
import { tableDealer } from '../tableDealer';

export default tableDealer('korrin');
