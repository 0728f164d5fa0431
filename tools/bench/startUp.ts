import type { Browser, Page } from 'playwright-core';
import { PLACES, sceneOpens, tapUntilAsked } from '../../tests/browser/player';
import { servePage } from '../servePage';
import { SlowLine } from './SlowLine';

/** How much slower an old phone is than this machine. */
const SLOWER = 4;
const LONGEST_WAIT_MS = 60_000;
/** Windows that greet a new player come one after another, on a slow line with pauses. */
const GREETINGS = 9;

export interface StartFigures {
  /** Bytes over the line up to the first screen that can be touched. */
  bytes: number;
  /** Milliseconds since the page was opened. */
  touchable: number;
  /** With all its pictures. */
  whole: number;
  /** Milliseconds from the tap. */
  lobby: number;
  table: number;
}

/** A new player on an old phone and a slow line: he opens the page, signs in at once and goes on to a Ludra table. */
export async function measureStart(browser: Browser): Promise<StartFigures> {
  const whole = await visit(browser, lastPicture);
  const figures = await visit(browser, async (page) => {
    const touchable = await sceneOpens(page, 'Login', LONGEST_WAIT_MS);
    const bytes = await bytesUntil(page, touchable);
    await tapUntilAsked(page, PLACES.guestButton, 'users/login');
    const lobby = await timeTo(page, 'Lobby');
    await page.waitForTimeout(3000);
    for (let i = 0; i < GREETINGS; i++) {
      await page.mouse.click(PLACES.besideWindows.x, PLACES.besideWindows.y);
      await page.waitForTimeout(1000);
    }
    await page.mouse.click(PLACES.playNow.x, PLACES.playNow.y);
    return { bytes, touchable, lobby, table: await timeTo(page, 'LudraGame') };
  });
  return { ...figures, whole };
}

async function visit<Found>(browser: Browser, look: (page: Page) => Promise<Found>): Promise<Found> {
  const { address, close } = await servePage();
  const { line, address: slowAddress } = await SlowLine.to(address);
  const context = await browser.newContext({ viewport: { width: 960, height: 640 } });
  try {
    const page = await context.newPage();
    const session = await context.newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    await page.addInitScript(markPictures);
    await page.goto(slowAddress);
    return await look(page);
  } finally {
    await context.close();
    line.close();
    await close();
  }
}

/** Runs in the page before its own code. The graphics card gets a picture when it is first drawn. */
function markPictures(): void {
  const card = WebGL2RenderingContext.prototype;
  const upload = card.texImage2D as (...args: unknown[]) => void;
  card.texImage2D = function (...args: unknown[]) {
    upload.apply(this, args);
    if (args.at(-1) instanceof ImageBitmap) performance.mark('picture');
  };
}

/** When the first screen got the last one, if nobody touches it. */
async function lastPicture(page: Page): Promise<number> {
  await sceneOpens(page, 'Login', LONGEST_WAIT_MS);
  await page.waitForTimeout(5000);
  return page.evaluate(() => performance.getEntriesByName('picture').at(-1)!.startTime);
}

/** What had arrived by then; more is on its way when the answer comes. */
function bytesUntil(page: Page, end: number): Promise<number> {
  return page.evaluate((end) => {
    const files = performance.getEntries().filter((entry) => entry instanceof PerformanceResourceTiming);
    return files.reduce((sum, { responseEnd, encodedBodySize }) => sum + (responseEnd <= end ? encodedBodySize : 0), 0);
  }, end);
}

async function timeTo(page: Page, scene: string): Promise<number> {
  const start = await page.evaluate(() => performance.now());
  return (await sceneOpens(page, scene, LONGEST_WAIT_MS)) - start;
}
