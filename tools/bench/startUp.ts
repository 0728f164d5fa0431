import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright-core';
import { StaticFiles } from '../../server/http/StaticFiles';
import { PLACES, sceneOpens, tapUntilAsked } from '../../tests/browser/player';
import { PAGE, servePage } from '../servePage';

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
  const { address, close } = await servePage(files);
  try {
    const page = await browser.newPage({ viewport: { width: 960, height: 640 } });
    await page.goto(address);
    const touchable = await sceneOpens(page, 'Login');
    const sizes = await Promise.all([...files.asked].map(wireSize));
    const sum = (isCode: boolean) =>
      sizes.reduce((total, size) => total + (size.isCode === isCode ? size.bytes : 0), 0);
    return { code: sum(true), data: sum(false), files: sizes.length, touchable, lobby: await timeToLobby(page) };
  } finally {
    await close();
  }
}

/** Servers in front of players send texts packed. */
async function wireSize(file: string): Promise<{ bytes: number; isCode: boolean }> {
  const content = await readFile(PAGE + file);
  const isText = ['.html', '.js', '.json'].includes(extname(file));
  return { bytes: (isText ? gzipSync(content, { level: 9 }) : content).length, isCode: extname(file) === '.js' };
}

async function timeToLobby(page: Page): Promise<number | undefined> {
  await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  const start = await page.evaluate(() => performance.now());
  const lobby = await sceneOpens(page, 'Lobby', LONGEST_WAIT_MS).catch(() => undefined);
  return lobby && lobby - start;
}
