import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright-core';
import { readConfig } from '../../config/readConfig';
import { StaticFiles } from '../../server/http/StaticFiles';
import { serve } from '../../server/http/serve';
import { Operator } from '../../server/Operator';
import { clock } from '../../src/shared/clock';

const PAGE = 'dist';
const GUEST_BUTTON = { x: 750, y: 472 };
const LONGEST_WAIT_MS = 20_000;

export interface StartFigures {
  /** Bytes over the wire up to the first screen that can be touched. */
  code: number;
  data: number;
  files: number;
  /** Milliseconds since the page was opened. */
  touchable: number;
  /** Milliseconds from the tap to the lobby; undefined where it never opened. */
  lobby?: number;
}

/** Remembers what was asked for: the page itself doesn't see what its workers load. */
class NotedFiles extends StaticFiles {
  readonly asked = new Set<string>();

  override async find(path: string) {
    const file = await super.find(path);
    if (file) this.asked.add(path === '/' ? '/index.html' : path);
    return file;
  }
}

/** Opens the built page as a new player would and goes on to the lobby. */
export async function measureStart(browser: Browser): Promise<StartFigures> {
  const files = new NotedFiles(PAGE);
  const operator = new Operator({ config: readConfig(), clock, random: Math.random });
  const { address, close } = await serve(operator, { host: '127.0.0.1', port: 0, files });
  try {
    const page = await browser.newPage({ viewport: { width: 960, height: 640 } });
    await page.goto(address);
    const touchable = (await sceneTime(page, 'Login'))!;
    const sizes = await Promise.all([...files.asked].map(wireSize));
    const sum = (isCode: boolean) =>
      sizes.reduce((total, size) => total + (size.isCode === isCode ? size.bytes : 0), 0);
    return { code: sum(true), data: sum(false), files: sizes.length, touchable, lobby: await timeToLobby(page) };
  } finally {
    await close();
  }
}

async function sceneTime(page: Page, scene: string): Promise<number | undefined> {
  const find = (mark: string) => performance.getEntriesByName(mark)[0]?.startTime;
  try {
    const time = await page.waitForFunction(find, `scene ${scene}`, { timeout: LONGEST_WAIT_MS });
    return await time.jsonValue();
  } catch {
    return undefined;
  }
}

/** Servers in front of players send texts packed. */
async function wireSize(file: string): Promise<{ bytes: number; isCode: boolean }> {
  const content = await readFile(PAGE + file);
  const isText = ['.html', '.js', '.json'].includes(extname(file));
  return { bytes: (isText ? gzipSync(content, { level: 9 }) : content).length, isCode: extname(file) === '.js' };
}

async function timeToLobby(page: Page): Promise<number | undefined> {
  const asked = page.waitForRequest('**/api/users/login').then(() => true);
  const tap = async () => {
    await page.mouse.click(GUEST_BUTTON.x, GUEST_BUTTON.y);
    return Promise.race([asked, page.evaluate(() => new Promise((next) => setTimeout(next, 100, false)))]);
  };
  while (!(await tap()));
  const start = await page.evaluate(() => performance.now());
  const lobby = await sceneTime(page, 'Lobby');
  return lobby && lobby - start;
}
