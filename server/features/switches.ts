/*
 * Adds fixed entries to the user record and the list of switches that the app reads. The flash
 * sale is the one switch that depends on the clock.
 */
import { TOP_UP_FILE } from '../content/content';
import { LEAST_CHIPS } from '../rooms';
import type { Feature, Services } from './Feature';
import { saleSecondsLeft } from './flashSale';

const VERSION = { verCode: 0, verName: '', latestVer: 0 };

/** What this operator has switched on, the same for everybody. */
export function switches({ clock }: Services): Feature {
  return {
    userRecord: () => ({
      ...VERSION,
      bankruptCondition: LEAST_CHIPS,
      levelOpen: { korrinHundred: 1, hundredHilo: 1 },
      paymentJson: TOP_UP_FILE,
    }),
    // Worked out on each call: 1 while the sale has seconds left, otherwise 0.
    switches: () => ({ pointPlay: 1, krhundredEnable: 1, flashSaleSwitch: saleSecondsLeft(clock) > 0 ? 1 : 0 }),
    routes: {},
  };
}
