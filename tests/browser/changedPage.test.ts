/*
 * Changes the window's size while the app runs and checks that the canvas follows, once at the
 * sign-in and once with the shop open. Sizes are polled because the new layout comes some time
 * after the change.
 */
import { expect, test } from 'vitest';
import { openPage, PATIENCE } from './openPage';
import { PLACES, sceneOpens, tapUntilAsked } from './player';

/** Ten presses here open a box for testers. */
const CORNER = { x: 40, y: 20 };

/**
 * Precision -1 allows a difference below 5, so 844 accepts 840 but not 850.
 */
const about = (length: number) => expect.closeTo(length, -1);

test('the picture fills a phone that is turned, and a keyboard leaves the field in use to be seen', async () => {
  const { page, problems } = await openPage();
  await page.setViewportSize({ width: 390, height: 664 });
  await page.reload();
  await sceneOpens(page, 'Login');
  await page.setViewportSize({ width: 844, height: 340 });
  const canvas = page.locator('canvas');
  await expect
    .poll(() => canvas.boundingBox(), PATIENCE)
    .toEqual({ x: 0, y: 0, width: about(844), height: about(340) });

  const field = page.locator('input');
  // Each poll presses the corner once more and then tries the place of the field. It stops at the
  // first input found, so the open box gets no further presses.
  const write = async () => {
    await page.mouse.click(CORNER.x, CORNER.y, { clickCount: 1, delay: 50 });
    await page.mouse.click(324, 64);
    return field.count();
  };
  await expect.poll(write, PATIENCE).toBe(1);
  const before = (await field.boundingBox())!;
  await page.setViewportSize({ width: 844, height: 90 });
  await page.waitForTimeout(500);
  // Only y may differ from before: place from the left, width and height must stay, while the
  // lower edge has to rise above the 90 pixels that are left.
  const { y, ...size } = (await field.boundingBox())!;
  expect({ ...size, y: before.y }).toEqual(before);
  expect(y + size.height).toBeLessThan(90);
  expect(problems).toEqual([]);
});

test('an open shop fills a phone that is turned, close button and all', async () => {
  const { page, problems } = await openPage();
  await sceneOpens(page, 'Login');
  await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  await sceneOpens(page, 'Lobby');
  await tapUntilAsked(page, PLACES.shop, 'pay_order/info');
  const canvas = page.locator('canvas');
  await page.setViewportSize({ width: 1422, height: 640 });
  await expect
    .poll(() => canvas.boundingBox(), PATIENCE)
    .toEqual({ x: 0, y: 0, width: about(1422), height: about(640) });
  // behind it the lobby opens in its new size, and asks how far the chest is
  await tapUntilAsked(page, { x: 1372, y: 41 }, 'online_box/getBox');
  expect(problems).toEqual([]);
});
