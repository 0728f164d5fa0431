/*
 * Three domino tiles hop while a scene is loading.
 */
import { hopping } from '../hopping';

export default hopping(['loading/tile-6-6', 'loading/tile-5-3', 'loading/tile-1-2'], 58, 0.62);
