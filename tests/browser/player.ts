import type { Page, Response } from 'playwright-core';

/** Where things lie on a page of 960 x 640. */
export const PLACES = {
  guestButton: { x: 750, y: 472 },
  playNow: { x: 838, y: 594 },
  /** Beside every window that may lie above it. */
  shop: { x: 40, y: 616 },
  besideWindows: { x: 8, y: 320 },
};

/** Waits until the page has come to a scene and tells when that was, in milliseconds since it was opened. */
export async function sceneOpens(page: Page, scene: string, timeout?: number): Promise<number> {
  const find = (mark: string) => performance.getEntriesByName(mark)[0]?.startTime;
  const time = await page.waitForFunction(find, `scene ${scene}`, { timeout });
  return (await time.jsonValue())!;
}

/** Taps a place, as impatient players do, until the app asks the operator for something; answers with the answer. */
export async function tapUntilAsked(page: Page, { x, y }: { x: number; y: number }, path: string): Promise<Response> {
  const answer = page.waitForResponse(`**/api/${path}`);
  const asked = page.waitForRequest(`**/api/${path}`).then(() => true);
  const tapAgain = async () => {
    await page.mouse.click(x, y);
    return Promise.race([asked, page.evaluate(() => new Promise((next) => setTimeout(next, 200, false)))]);
  };
  while (!(await tapAgain()));
  return answer;
}
