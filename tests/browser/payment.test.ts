/*
 * Follows a new guest's order into the payment frame that opens above the shop. One test completes
 * the payment and waits for the frame to go, the other interrupts it with a sign-in from a second
 * tab. Both begin with the same order.
 */
import { expect, test } from 'vitest';
import { openPage, PATIENCE } from './openPage';
import { PLACES, sceneOpens, tapUntilAsked } from './player';

const FIRST_PRICE = { x: 828, y: 156 };
/** The one button of a message. */
const AGREE = { x: 480, y: 412 };

/** A new player's first order, with the page open on which he pays. */
async function order(): ReturnType<typeof openPage> {
  const opened = await openPage();
  const { page } = opened;
  await sceneOpens(page, 'Login');
  await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  await sceneOpens(page, 'Lobby');
  // What opens by itself for a new player closes under the first taps.
  await tapUntilAsked(page, PLACES.shop, 'pay_order/info');
  await tapUntilAsked(page, FIRST_PRICE, 'pay_order/createCodapayOrder');
  return opened;
}

test('a purchase is paid on the page that opens above the shop, which then gives way to the chips', async () => {
  const { page, problems } = await order();
  const payment = page.frameLocator('iframe');
  await payment.getByText('Tidak ada uang sungguhan').waitFor();
  // The event goes straight to the button, without a mouse position or a check of what lies over
  // it.
  await payment.getByRole('button', { name: 'Selesaikan pembelian' }).dispatchEvent('click');
  await page.locator('iframe').waitFor({ state: 'detached' });
  expect(problems).toEqual([]);
});

test('who signs in in a second tab while he pays reads it over the page, and gets from there to the sign-in', async () => {
  const { page, problems } = await order();
  const payment = page.locator('iframe');
  await payment.waitFor();
  // A page of the same context shares storage with the first, and it reaches the lobby without a
  // tap on the guest button.
  const second = await page.context().newPage();
  await second.goto(page.url());
  await sceneOpens(second, 'Lobby');
  await page.bringToFront();
  await payment.waitFor({ state: 'hidden' });
  // The count is taken at once, without waiting for a frame, so the taps on the message repeat
  // until the frame is gone.
  const agree = async () => {
    await page.mouse.click(AGREE.x, AGREE.y);
    return payment.count();
  };
  await expect.poll(agree, PATIENCE).toBe(0);
  // A new login request proves that the sign-in is back and that nothing catches the taps above
  // it.
  await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  expect(problems).toEqual([]);
});
