import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { createServer as createVite } from 'vite';
import { findContent } from '../../server/content/content';
import { AssetWatch } from '../AssetWatch';
import { CHROMIUM_FLAGS, findChromium } from '../chromium';
import { STUDIO_FILE, type StudioAnswer } from './studioFile';

const IDLE_MS = 10 * 60_000;
/** The first picture waits for everything to be built, and a busy machine takes its time. */
const LONGEST_PICTURE_MS = 120_000;

/** Keeps a page server and a browser ready between pictures and ends by itself when nobody asks for one any more. */
class Studio {
  private idle?: NodeJS.Timeout;
  private readonly contexts = new Map<number, Promise<BrowserContext>>();

  private constructor(
    private readonly assets: AssetWatch,
    private readonly browser: Browser,
    private readonly pages: string,
  ) {}

  static async open(): Promise<void> {
    const assets = new AssetWatch();
    const vite = await createVite({
      cacheDir: '.cache/shot',
      logLevel: 'error',
      // No page may reload in the middle of its picture.
      server: { port: 0, host: '127.0.0.1', hmr: false },
      optimizeDeps: { entries: ['tests/pictures/index.html'] },
      plugins: [assets.plugin],
    });
    // Pages find prefabs and situations by their folders, and have to hear of new ones.
    for (const event of ['add', 'unlink']) vite.watcher.on(event, () => vite.moduleGraph.invalidateAll());
    await vite.listen();
    const { port } = vite.httpServer!.address() as AddressInfo;
    const browser = await chromium.launch({
      executablePath: findChromium(),
      args: [...CHROMIUM_FLAGS, '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
    });
    new Studio(assets, browser, `http://127.0.0.1:${port}/tests/pictures/index.html`).listen();
  }

  private listen(): void {
    const server = createServer((request, response) => {
      this.waitForMore();
      void this.answer(new URL(request.url!, 'http://studio').searchParams, response);
    });
    server.listen(0, '127.0.0.1', () => {
      mkdirSync('.cache', { recursive: true });
      writeFileSync(STUDIO_FILE, JSON.stringify({ port: (server.address() as AddressInfo).port, pid: process.pid }));
      this.waitForMore();
    });
  }

  private waitForMore(): void {
    clearTimeout(this.idle);
    this.idle = setTimeout(() => {
      rmSync(STUDIO_FILE, { force: true });
      void this.browser.close().finally(() => process.exit());
    }, IDLE_MS);
  }

  private async answer(query: URLSearchParams, response: ServerResponse): Promise<void> {
    const answer = await this.draw(query).catch((error): StudioAnswer => ({ messages: [String(error)] }));
    response.setHeader('Content-Type', 'application/json').end(JSON.stringify(answer));
  }

  private async draw(query: URLSearchParams): Promise<StudioAnswer> {
    await this.assets.settled();
    const [width, height] = query.get('size')!.split('x').map(Number);
    const page = await (await this.contextFor(Number(query.get('scale') ?? 1))).newPage();
    page.setDefaultTimeout(LONGEST_PICTURE_MS);
    try {
      await page.setViewportSize({ width: width!, height: height! });
      const messages = listen(page);
      await page.goto(`${this.pages}?${query}`);
      const result = await this.result(page);
      if (result !== 'drawn') return { messages: [...messages, result] };
      return { messages, png: (await stripOf(page)) ?? (await page.screenshot()).toString('base64') };
    } finally {
      await page.close();
    }
  }

  /** Pages of one context share what the browser has loaded, which makes the next picture twice as fast. */
  private contextFor(scale: number): Promise<BrowserContext> {
    let context = this.contexts.get(scale);
    if (!context) {
      context = this.browser.newContext({ deviceScaleFactor: scale }).then(serveContent);
      this.contexts.set(scale, context);
    }
    return context;
  }

  private async result(page: Page): Promise<string> {
    const told = await page.waitForFunction(() => document.documentElement.dataset['picture']);
    return (await told.jsonValue())!;
  }
}

/** As it was drawn: a photograph of something larger than the page repeats parts of it. */
function stripOf(page: Page): Promise<string | undefined> {
  return page.evaluate(() => document.querySelector<HTMLCanvasElement>('#strip')?.toDataURL().split(',')[1]);
}

/** The operator lives in the page; the pictures that it names by their address come from here. */
async function serveContent(context: BrowserContext): Promise<BrowserContext> {
  await context.route(/\/content\/(images|payment|rb)\//, (route) => {
    const found = findContent(route.request().url().split('/content/')[1]!);
    const headers = { 'Access-Control-Allow-Origin': '*' };
    return found
      ? route.fulfill({ status: found.status, contentType: found.type, body: String(found.body), headers })
      : // what the operator doesn't keep, the app has built in
        route.fulfill({ status: 204, headers });
  });
  return context;
}

/** Collects what the page tells a developer. */
function listen(page: Page): string[] {
  const messages: string[] = [];
  page.on('pageerror', (error) => messages.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error' || message.type() === 'warning') messages.push(message.text().split('\n')[0]!);
  });
  return messages;
}

await Studio.open();
