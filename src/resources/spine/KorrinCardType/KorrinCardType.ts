/*
 * Gives five hand names their words through the shared call().
 */
import { call } from '../call';

export default call(
  {
    SixDevil: 'six-devil',
    TwinCards: 'twin-cards',
    SmallCards: 'small-cards',
    BigCards: 'big-cards',
    Korrin: 'korrin',
  },
  0.6,
);
