import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import type { VisitFigures } from './bench/comeAndGo';
import type { FrameFigures } from './bench/frames';
import { measureStart, type StartFigures } from './bench/startUp';
import type { TableFigures } from './bench/table';
import { CHROMIUM_FLAGS, findChromium } from './chromium';
import { buildPage } from './steps';

const FOLDER = '.cache/bench';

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
  reportFrames(await measureIn<FrameFigures>('frames'));
  reportStart(await measureStart(browser));
  reportVisits(await measureIn<VisitFigures>('visits'));
  reportTable(await measureIn<TableFigures>('table'));
} finally {
  await browser.close();
}

/** Builds a page of the benchmark's own and waits for its figures. */
async function measureIn<Figures>(name: string): Promise<Figures> {
  const page = `tools/bench/${name}.html`;
  await build({ logLevel: 'error', build: { outDir: FOLDER, emptyOutDir: true, rolldownOptions: { input: page } } });
  const server = await preview({
    logLevel: 'error',
    build: { outDir: FOLDER },
    preview: { port: 0, host: '127.0.0.1' },
  });
  const tab = await browser.newPage();
  tab.on('pageerror', (error) => console.error(error));
  await tab.goto(`${server.resolvedUrls!.local[0]}${page}`);
  const figures = await tab.evaluate(() => (globalThis as unknown as { figures: Promise<unknown> }).figures);
  await tab.close();
  await server.close();
  return figures as Figures;
}

function reportFrames({ bare, byHand, byActions, byHandRatio, byActionsRatio, drawCalls, heapGrowth }: FrameFigures) {
  const ms = (value: number) => `${value.toFixed(2)} ms`;
  console.log('A frame of 1,000 moving, fading, turning pictures (script time)');
  row('bare PixiJS, moved by hand', ms(bare));
  row('nodes, moved by hand', ms(byHand), `${byHandRatio.toFixed(2)} x, at most 1.3`);
  row('nodes, moved by actions', ms(byActions), `${byActionsRatio.toFixed(2)} x, at most 1.3`);
  row('draw calls', `${drawCalls.nodes}`, `bare PixiJS ${drawCalls.bare}`);
  row('heap growth', `${(heapGrowth.bytes / 1024).toFixed(0)} KB`, `over ${heapGrowth.frames} frames, none wanted`);
}

function reportStart({ code, data, files, touchable, lobby }: StartFigures) {
  const kb = (bytes: number) => `${(bytes / 1024).toFixed(0)} KB`;
  const seconds = (ms: number) => `${(ms / 1000).toFixed(2)} s`;
  console.log('Start of the built page, from this machine');
  row('code up to the first touch', kb(code), 'at most 320 KB, packed');
  row('code and data', kb(code + data), `at most 900 KB, in ${files} files`);
  row('first screen that can be touched', seconds(touchable));
  row('from the tap to the lobby', lobby ? seconds(lobby) : 'not there yet');
}

function reportVisits({ scene, few, many }: VisitFigures) {
  const mb = (bytes: number) => `${(bytes / 1024 / 1024).toFixed(1)} MB`;
  console.log(`Memory after coming to "${scene}" again and again`);
  row(`after ${many.visits} visits`, mb(many.bytes), `after ${few.visits}: ${mb(few.bytes)}`);
}

function reportTable({ frame, slowFrame, drawCalls, visits }: TableFigures) {
  console.log('A Ludra table in the middle of a hand');
  row('a frame (script time)', `${frame.toFixed(2)} ms`, `at most 4 ms; one in ten takes ${slowFrame.toFixed(2)} ms`);
  row('draw calls', `${drawCalls}`, 'at most 25');
  reportVisits(visits);
}

function row(name: string, figure: string, reference = ''): void {
  console.log(`  ${name.padEnd(34)}${figure.padStart(12)}   ${reference}`);
}
