/*
 * Opens the limited offer with four phone channels at the same price and unfolds the list of
 * operators.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 0.5;

/** The limited offer where phone companies take the money. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  // The name sits in the middle of the channel: xl becomes mimopay_xl_airtime.
  const channels = ['telkomsel', 'indosat', 'xl', 'three'].map((name) => `mimopay_${name}_airtime`);
  const goodsInfo = ['20M Chip', '15 Emoji', '3 Speaker'].map((name) => ({ name, icon: '' }));
  const payOrderInfo = channels.map((channel) => ({ channel, currency: 'IDR', price: 15_000 }));
  // This answer has to be in place before the window opens.
  app.host.answer('pay_order/limitPaySet', { ret: 0, leftTime: 4000, goodsInfo, payOrderInfo });
  g.ui.showWindow('FlashFadaView');
  await app.tap('operators/arrow_btn');
}
