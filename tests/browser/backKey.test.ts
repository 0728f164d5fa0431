import { expect, test } from 'vitest';
import { openPage } from './openPage';
import { PLACES, sceneOpens } from './player';

/** Phone builds have the app's context among the page's own names. */
declare const g: { ui: { window: { getWindowsCount(): number } } };

test('going back in a pretended phone’s browser is the phone’s back key, and leaves no page', async () => {
  const { page, problems } = await openPage('?phone=android');
  await sceneOpens(page, 'Login');
  // Nothing is there to be touched, but the page has been.
  await page.mouse.click(PLACES.besideWindows.x, PLACES.besideWindows.y);
  const openWindows = (count: number) =>
    page.waitForFunction((wanted) => g.ui.window.getWindowsCount() === wanted, count);
  // Nor does a payment page that led to another one and has closed swallow a press.
  await page.evaluate(() => document.body.append(Object.assign(document.createElement('iframe'), { src: '/pay/' })));
  await page.frameLocator('iframe').getByRole('button').dispatchEvent('click');
  await page.frameLocator('iframe').getByText('Pesanan tidak ditemukan').waitFor();
  await page.locator('iframe').evaluate((frame) => frame.remove());
  await page.goBack();
  await openWindows(1);
  await page.waitForTimeout(1000);
  await page.goBack();
  await openWindows(0);
  expect(await page.evaluate(() => performance.getEntriesByType('navigation').length)).toBe(1);
  expect(problems).toEqual([]);
});
