import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { type MemoryFigures, measureEvening } from './bench/evening';
import type { PlaceFigures } from './bench/places';
import type { QuestionFigures } from './bench/questions';
import { measureStart, type StartFigures } from './bench/startUp';
import type { VisitFigures } from './bench/visits';
import { CHROMIUM_FLAGS, findChromium } from './chromium';
import { buildPage } from './steps';

const FOLDER = '.cache/bench';
/** A page on its own tells the time to 5 microseconds, any other one only to a tenth of a millisecond. */
const FINE_CLOCK = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

/** MB: a phone with 2 GB gives a page some 200 to 300 before it ends it. */
const EVENING_LIMITS = [150, 150, 220, 300, 150];

await buildPage();
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: [
    ...CHROMIUM_FLAGS,
    '--use-angle=swiftshader',
    '--enable-unsafe-swiftshader',
    '--enable-precise-memory-info',
    '--js-flags=--expose-gc',
  ],
});
try {
  console.log('An old phone on a slow line (a quarter of the speed, 1.6 Mbit/s, 150 ms there and back)');
  reportStart(await middleStart());
  console.log('A frame in the middle of play (script time)');
  for (const place of await measureIn<PlaceFigures[]>('places', FINE_CLOCK)) reportPlace(place);
  console.log('What an evening takes up on a cheap phone');
  for (const [i, [after, figures]] of (await measureEvening(browser)).entries()) {
    reportMemory(after, figures, EVENING_LIMITS[i]!);
  }
  console.log('What one player in the lobby asks of the web server');
  reportQuestions(await measureIn<QuestionFigures>('questions'));
  console.log('What stays in memory');
  for (const visits of await measureIn<VisitFigures[]>('visits')) reportVisits(visits);
} finally {
  await browser.close();
}

/** What the page fetches once it can be touched is on its way already when a slow moment comes in between. */
async function middleStart(): Promise<StartFigures> {
  const starts: StartFigures[] = [];
  for (let i = 0; i < 3; i++) starts.push(await measureStart(browser));
  const middle = (of: keyof StartFigures) => starts.map((start) => start[of]).sort((a, b) => a - b)[1]!;
  return {
    bytes: middle('bytes'),
    touchable: middle('touchable'),
    whole: middle('whole'),
    lobby: middle('lobby'),
    table: middle('table'),
  };
}

/** Builds a page of the benchmark's own and waits for its figures. */
async function measureIn<Figures>(name: string, headers = {}): Promise<Figures> {
  const page = `tools/bench/${name}.html`;
  await build({ logLevel: 'error', build: { outDir: FOLDER, emptyOutDir: true, rolldownOptions: { input: page } } });
  const server = await preview({
    logLevel: 'error',
    build: { outDir: FOLDER },
    preview: { port: 0, host: '127.0.0.1', headers },
  });
  const tab = await browser.newPage();
  tab.on('pageerror', (error) => console.error(error));
  await tab.goto(`${server.resolvedUrls!.local[0]}${page}`);
  const figures = await tab.evaluate(() => (globalThis as unknown as { figures: Promise<unknown> }).figures);
  await tab.close();
  await server.close();
  return figures as Figures;
}

function reportStart({ bytes, touchable, whole, lobby, table }: StartFigures) {
  const seconds = (ms: number) => `${(ms / 1000).toFixed(2)} s`;
  limited('download up to the first touch', bytes, 550 * 1024, kb);
  limited('first screen that can be touched', touchable, 5000, seconds);
  limited('with all its pictures', whole, 6000, seconds);
  limited('from the tap to the lobby', lobby, 2000, seconds);
  limited('from the tap to a Ludra table', table, 2000, seconds);
}

function reportVisits({ scene, bytes }: VisitFigures) {
  limited(`  ten visits to ${scene}`, bytes, 512 * 1024, kb);
}

function reportQuestions({ idleDay, deadMinute }: QuestionFigures) {
  limited('  in a day without a touch', idleDay, 5, String);
  limited('  in a minute while it is down', deadMinute, 10, String);
}

function reportMemory(after: string, { card, unpacked, sound, heap }: MemoryFigures, limit: number) {
  limited(`  after ${after}`, card + unpacked + sound + heap, limit * 1e6, mb);
  row('    graphics card, unpacked', `${mb(card)}, ${mb(unpacked)}`, `sound ${mb(sound)}, heap ${mb(heap)}`);
}

function reportPlace({ scene, frame, slowFrame, drawCalls, pictures, bare }: PlaceFigures) {
  limited(`  ${scene}`, frame, 1, ms);
  row('    one frame in ten takes', ms(slowFrame), `${drawCalls} draw calls`);
  row('    bare PixiJS', ms(bare), `for as many sprites: ${pictures}`);
}

function ms(value: number): string {
  return `${value.toFixed(2)} ms`;
}

function mb(bytes: number): string {
  return `${(bytes / 1e6).toFixed(0)} MB`;
}

function kb(bytes: number): string {
  return `${(bytes / 1024).toFixed(0)} KB`;
}

/** A figure over its limit is marked, and the benchmark ends with an error. */
function limited(name: string, value: number, limit: number, write: (value: number) => string): void {
  const isOver = value > limit;
  if (isOver) process.exitCode = 1;
  row(name, write(value), `at most ${write(limit)}${isOver ? '   TOO MUCH' : ''}`);
}

function row(name: string, figure: string, reference = ''): void {
  console.log(`  ${name.padEnd(34)}${figure.padStart(12)}   ${reference}`);
}
