import { welcomingDealer } from '../welcomingDealer';

/** For the editions that play cards. */
export default welcomingDealer('hand-holding-cards');
