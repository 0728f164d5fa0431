import { type Browser, chromium, type Page } from 'playwright-core';
import { inject, onTestFinished } from 'vitest';
import { CHROMIUM_FLAGS } from '../../tools/chromium';

/** A busy machine takes its time for everything. */
export const PATIENCE = { timeout: 250_000, interval: 400 };

/** Where no card draws them, pictures cost all the time there is; nobody looks at these closely. */
export const COARSE = 0.4;

let browser: Browser | undefined;

/** A fresh player's browser on the built page; what the page complains about fails the test. */
export async function openPage(query = ''): Promise<{ page: Page; problems: string[] }> {
  const setup = inject('browserTests');
  if ('problem' in setup) throw new Error(setup.problem);
  browser ??= await chromium.launch({ executablePath: setup.chromium, args: CHROMIUM_FLAGS });
  const context = await browser.newContext({ viewport: { width: 960, height: 640 }, deviceScaleFactor: COARSE });
  context.setDefaultTimeout(PATIENCE.timeout);
  onTestFinished(() => context.close());
  const page = await context.newPage();
  const problems: string[] = [];
  page.on('pageerror', (error) => problems.push(String(error)));
  await page.goto(setup.address + query);
  return { page, problems };
}
