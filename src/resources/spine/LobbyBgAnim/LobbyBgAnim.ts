/*
 * One evening side, with a positive swing and three number pairs.
 */
import { eveningSide } from '../eveningSide';

export default eveningSide({ x: 46, scale: 0.95, swing: 3 }, [
  [100, 0],
  [250, 4.2],
  [420, 7.5],
]);
