import { expect, test } from 'vitest';
import { openPage } from './openPage';
import { PLACES, sceneOpens, tapUntilAsked } from './player';

const FIRST_PRICE = { x: 828, y: 156 };

test('a purchase is paid on the page that opens above the shop, which then gives way to the chips', async () => {
  const { page, problems } = await openPage();
  await sceneOpens(page, 'Login');
  await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  await sceneOpens(page, 'Lobby');
  // What opens by itself for a new player closes under the first taps.
  await tapUntilAsked(page, PLACES.shop, 'pay_order/info');
  await tapUntilAsked(page, FIRST_PRICE, 'pay_order/createCodapayOrder');
  const payment = page.frameLocator('iframe');
  await payment.getByText('Tidak ada uang sungguhan').waitFor();
  await payment.getByRole('button', { name: 'Selesaikan pembelian' }).dispatchEvent('click');
  await page.locator('iframe').waitFor({ state: 'detached' });
  expect(problems).toEqual([]);
});
