/*
 * Another evening side, smaller and with a negative swing.
 */
import { eveningSide } from '../eveningSide';

export default eveningSide({ x: -30, scale: 0.8, swing: -2.4 }, [
  [-350, 2.4],
  [-190, 9.1],
  [-70, 5.6],
]);
