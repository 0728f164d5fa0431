/*
 * Opens the gift shop and taps a gift in it.
 */
import type { World } from '../harness/World';
import { show as openShop } from './giftShop';

export const at = 0.6;

export async function show(app: World): Promise<void> {
  await openShop(app);
  await app.run(0.5);
  await app.tap('GiftItem');
}
