/*
 * Taps an exchange button once the shop has had a second.
 */
import type { World } from '../harness/World';
import * as shop from './exchangeShop';

export const at = 1;

export async function show(app: World): Promise<void> {
  await shop.show(app);
  await app.run(1);
  await app.tap('exchange_button');
}
