/*
 * Buys the first product in the shop whose channel is in BLUEPAY_CHANNEL and waits for the view
 * with the code. The shop is opened first to have products to search.
 */
import { g } from '../../src/core/context';
import { BLUEPAY_CHANNEL } from '../../src/payments/channels';
import type { World } from '../harness/World';
import { show as openShop } from './shop';

/** A code for the cash machine. */
export async function show(app: World): Promise<void> {
  await openShop(app);
  const product = [...g.fadaInfo.fadas.values()].find(({ channel }) => BLUEPAY_CHANNEL.includes(channel));
  g.fadaInfo.buy(product!, { isValid: true });
  await app.appears('FadaBluepayView');
}
