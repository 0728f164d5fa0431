/*
 * Switches the exchange shop to phone credit, fills in a number and opens the list of operators.
 */
import { EditBox } from '../../src/engine';
import type { World } from '../harness/World';
import * as shop from './exchangeShop';

export const at = 1;

/** Phone credit: whose phone is it, and of which company? */
export async function show(app: World): Promise<void> {
  await shop.show(app);
  await app.run(1);
  await app.tap('tab_tariffe');
  await app.run(1);
  await app.tap('exchange_button');
  await app.appears('phone_edit');
  await app.run(0.5);
  // The text is set on the component directly, once the field has appeared; no keys are pressed.
  app.find('phone_edit').component(EditBox).text = '0812 3456 7890';
  await app.tap('operators/arrow_btn');
}
