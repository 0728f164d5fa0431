import { type Browser, chromium, type Page, type Response } from 'playwright-core';
import { inject, onTestFinished } from 'vitest';
import { CHROMIUM_FLAGS } from '../../tools/chromium';

let browser: Browser | undefined;

/** A fresh player's browser on the built page; what the page complains about fails the test. */
export async function openPage(query = ''): Promise<{ page: Page; problems: string[] }> {
  browser ??= await chromium.launch({ executablePath: inject('chromium'), args: CHROMIUM_FLAGS });
  const context = await browser.newContext({ viewport: { width: 960, height: 640 } });
  onTestFinished(() => context.close());
  const page = await context.newPage();
  const problems: string[] = [];
  page.on('pageerror', (error) => problems.push(String(error)));
  await page.goto(inject('address') + query);
  return { page, problems };
}

/** Waits until the page has come to a scene. */
export async function sceneOpens(page: Page, scene: string): Promise<void> {
  await page.waitForFunction((mark) => performance.getEntriesByName(mark).length > 0, `scene ${scene}`);
}

/** Taps a place, as impatient players do, until the app asks the operator for something. */
export async function tapUntilAsked(page: Page, x: number, y: number, path: string): Promise<Response> {
  const answer = page.waitForResponse(`**/api/${path}`);
  const asked = page.waitForRequest(`**/api/${path}`).then(() => true);
  const tapAgain = async () => {
    await page.mouse.click(x, y);
    return Promise.race([asked, page.evaluate(() => new Promise((next) => setTimeout(next, 200, false)))]);
  };
  while (!(await tapAgain()));
  return answer;
}
