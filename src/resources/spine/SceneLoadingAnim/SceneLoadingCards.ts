/*
 * Three playing cards, ace, king and seven, hop during loading.
 */
import { hopping } from '../hopping';

export default hopping(['loading/card-A', 'loading/card-K', 'loading/card-7'], 76, 0.72);
