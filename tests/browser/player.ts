import type { Page, Response } from 'playwright-core';

/** Where things lie on a page of 960 x 640. */
export const PLACES = {
  guestButton: { x: 750, y: 472 },
  playNow: { x: 838, y: 594 },
  /** Beside every window that may lie above it. */
  shop: { x: 40, y: 616 },
  besideWindows: { x: 8, y: 320 },
};

/** Half a minute, or as long as a busy page takes for so many. */
const MOST_TAPS = 150;
const PAUSE = 200;

/** Waits until the page has come to a scene and tells when that was, in milliseconds since it was opened. */
export async function sceneOpens(page: Page, scene: string, timeout?: number): Promise<number> {
  const find = (mark: string) => performance.getEntriesByName(mark)[0]?.startTime;
  const time = await page.waitForFunction(find, `scene ${scene}`, { timeout });
  return (await time.jsonValue())!;
}

/** Taps a place, as impatient players do, until the app asks the operator for something; answers with the answer. */
export async function tapUntilAsked(page: Page, { x, y }: { x: number; y: number }, path: string): Promise<Response> {
  const isMeant = (call: { url(): string }) => call.url().endsWith(`/api/${path}`);
  let isAsked = false;
  page.on('request', (request) => {
    isAsked ||= isMeant(request);
  });
  const answer = new Promise<Response>((resolve) => {
    page.on('response', (response) => isMeant(response) && resolve(response));
  });
  for (let taps = 0; !isAsked; taps++) {
    if (taps === MOST_TAPS) throw new Error(`Nobody asks for "${path}". Open are: ${await openWindows(page)}`);
    await page.mouse.click(x, y);
    await page.waitForTimeout(PAUSE);
  }
  return answer;
}

/** The scenes that have been there, and the windows that are. */
const openWindows = (page: Page) =>
  page.evaluate(() =>
    performance
      .getEntriesByType('mark')
      .map(({ name }) => name)
      .join(', '),
  );
