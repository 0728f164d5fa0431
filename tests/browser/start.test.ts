/*
 * Opens the built page under good and bad conditions: zoomed, without WebGL, with a lost graphics
 * context or with a missing code file. Most tests first wait for the sign-in, then disturb the
 * page and look for its message or its picture. Conditions that must hold from the start are set
 * up before a reload.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { COARSE, openPage, PATIENCE } from './openPage';
import { PLACES, sceneOpens, tapUntilAsked } from './player';

/** Phone builds have the app's context among the page's own names. */
declare const g: { ui: { window: { removeAllWindow(): void } } };

test('the built page opens, and a tap on the canvas signs a guest in', async () => {
  const { page, problems } = await openPage();
  await sceneOpens(page, 'Login');
  const answer = await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  expect(await answer.json()).toMatchObject({ ret: 0 });
  expect(problems).toEqual([]);
});

test('the picture still fills the window once the browser has zoomed, and taps hit', async () => {
  const { page } = await openPage();
  await sceneOpens(page, 'Login');
  const browser = await page.context().newCDPSession(page);
  // Half the size at twice the scale keeps the same device pixels: 960 x 0.4 and 480 x 0.8 both
  // give 384.
  const zoomed = { width: 480, height: 320, deviceScaleFactor: COARSE * 2, mobile: false };
  await browser.send('Emulation.setDeviceMetricsOverride', zoomed);
  const size = () => page.evaluate(() => document.querySelector('canvas')!.getBoundingClientRect().toJSON());
  await expect.poll(size, PATIENCE).toMatchObject({ x: 0, y: 0, width: 480, height: 320 });
  const { x, y } = PLACES.guestButton;
  // Places are given for 960 x 640, so here the button lies at 375, 236.
  await tapUntilAsked(page, { x: x / 2, y: y / 2 }, 'users/login');
});

test('a graphics card that stays away is told of until it comes back', async () => {
  const { page } = await openPage();
  await sceneOpens(page, 'Login');
  // The extension is fetched while the context is alive and kept in a handle, because a lost
  // context no longer hands it out.
  const card = await page.evaluateHandle(
    () => document.querySelector('canvas')!.getContext('webgl2')!.getExtension('WEBGL_lose_context')!,
  );
  await card.evaluate((it) => it.loseContext());
  const sign = page.getByText('Kartu grafis berhenti bekerja');
  await sign.waitFor();
  await card.evaluate((it) => it.restoreContext());
  await sign.waitFor({ state: 'hidden' });
});

test('without 3D graphics the page says what is missing, and promises nothing', async () => {
  const { page } = await openPage();
  // Takes effect only from the next load on, hence the reload.
  await page.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  await page.reload();
  await page.getByText('WebGL').waitFor();
  expect(await page.getByText('coba lagi').count()).toBe(0);
});

test('a page that lost some of its code says so, and a tap tries again', async () => {
  const { page } = await openPage();
  await page.route('**/code/Login-*.js', (request) => request.abort());
  await page.reload();
  const sign = page.getByText('Permainan gagal dimuat');
  await sign.waitFor();
  // The file must be within reach again before the tap, or the second try would fail like the
  // first.
  await page.unroute('**/code/Login-*.js');
  await sign.click();
  await sceneOpens(page, 'Login');
  await sign.waitFor({ state: 'detached' });
});

test('every picture comes back when the phone had taken the graphics card away', async () => {
  const { page, problems } = await openPage('?phone=android');
  await sceneOpens(page, 'Login');
  await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  await sceneOpens(page, 'Lobby');
  await page.waitForTimeout(2500);
  await page.evaluate(() => g.ui.window.removeAllWindow());
  await page.waitForTimeout(500);
  await page.evaluate(async () => {
    const card = document.querySelector('canvas')!.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    // The browser reports loss and return by events that come later, so each step gets time to be
    // handled before the next.
    const pause = () => new Promise((next) => setTimeout(next, 300));
    card.loseContext();
    await pause();
    card.restoreContext();
    await pause();
  });
  // The screenshot has 384 x 256 = 98,304 pixels, so fewer than 80 is under a thousandth of the
  // picture.
  await expect.poll(() => blackPixels(page), PATIENCE).toBeLessThan(80);
  expect(problems).toEqual([]);
});

async function blackPixels(page: Page): Promise<number> {
  // Travels as text because arguments for the page are serialised; the page then decodes the PNG
  // with its own canvas.
  const picture = (await page.screenshot()).toString('base64');
  return page.evaluate(async (data) => {
    const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${data}`)).blob());
    const pen = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
    pen.drawImage(image, 0, 0);
    const pixels = new Uint32Array(pen.getImageData(0, 0, image.width, image.height).data.buffer);
    // On a little-endian machine the bytes 0, 0, 0, 255 read as this number, so only fully opaque,
    // pure black counts.
    return pixels.filter((pixel) => pixel === 0xff000000).length;
  }, picture);
}
