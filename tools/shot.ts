import { spawn } from 'node:child_process';
import { closeSync, mkdirSync, openSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { parseArgs } from 'node:util';
import { STUDIO_FILE, type StudioAnswer } from './shot/studioFile';

const LOG = '.cache/studio.log';
const LONGEST_START_MS = 60_000;
/** The displays on which everything is looked at. */
const SIZES: Record<string, string> = {
  design: '960x640',
  tablet: '960x720',
  phone: '1138x640',
  long: '1422x640',
  browser: '1684x640',
};
const EDITIONS = ['ludra', 'korrin', 'vindle', 'orvel'];
const AT_ONCE = 6;
const HELP = `npm run shot -- NAME... [--size 960x640,1138x640] [--at SECONDS] [--edition ludra,korrin] [--scale 2]
                         [--params JSON]   what a window is opened with
--edition all takes every edition, --size all every usual display; one is called by its size or by its name:
${Object.entries(SIZES)
  .map(([name, size]) => `  ${name.padEnd(9)} ${size}`)
  .join('\n')}
--at 0.5,1,2 draws a strip: the same thing at each of these seconds
npm run shot -- --list    names everything that can be drawn
npm run shot -- --stop    ends the browser that is kept ready for the next picture`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: 'design' },
    at: { type: 'string' },
    edition: { type: 'string' },
    scale: { type: 'string' },
    params: { type: 'string' },
    list: { type: 'boolean' },
    stop: { type: 'boolean' },
    help: { type: 'boolean' },
  },
});

if (values.list) list();
else if (values.stop) stopStudio();
else if (values.help || !positionals.length) console.log(HELP);
else await takeAll();

async function takeAll(): Promise<void> {
  const port = runningStudio()?.port ?? (await openStudio());
  const sizes = chosen(values.size, Object.keys(SIZES)).map((size) => SIZES[size] ?? size);
  const editions = values.edition ? chosen(values.edition, EDITIONS) : [undefined];
  const wanted = positionals.flatMap((name) =>
    sizes.flatMap((size) => editions.map((edition) => () => take(port, name, size, edition))),
  );
  const takeTurns = async () => {
    for (let next = wanted.shift(); next; next = wanted.shift()) await next();
  };
  await Promise.all(Array.from({ length: AT_ONCE }, takeTurns));
}

function chosen(names: string, all: readonly string[]): readonly string[] {
  return names === 'all' ? all : names.split(',');
}

async function take(port: number, name: string, size: string, edition?: string): Promise<void> {
  const { at, scale, params } = values;
  const options = Object.entries({ picture: name, size, at, edition, scale, params }).filter(([, value]) => value);
  const response = await fetch(`http://127.0.0.1:${port}/?${new URLSearchParams(options as [string, string][])}`);
  const { png, messages } = (await response.json()) as StudioAnswer;
  for (const message of messages) console.error(`${name}: ${message}`);
  if (!png) {
    process.exitCode = 1;
    return;
  }
  const file = `shots/${[name, size, edition, at && `${at}s`].filter(Boolean).join('-')}.png`;
  mkdirSync('shots', { recursive: true });
  writeFileSync(file, Buffer.from(png, 'base64'));
  console.log(file);
}

function runningStudio(): { port: number; pid: number } | undefined {
  try {
    const studio = JSON.parse(readFileSync(STUDIO_FILE, 'utf8'));
    process.kill(studio.pid, 0);
    return studio;
  } catch {
    return undefined;
  }
}

async function openStudio(): Promise<number> {
  mkdirSync('.cache', { recursive: true });
  rmSync(STUDIO_FILE, { force: true });
  const log = openSync(LOG, 'w');
  const studio = spawn(process.execPath, ['--import', 'tsx', 'tools/shot/studio.ts'], {
    detached: true,
    stdio: ['ignore', log, log],
  });
  closeSync(log);
  studio.unref();
  for (const start = Date.now(); Date.now() - start < LONGEST_START_MS; ) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    const running = runningStudio();
    if (running) return running.port;
    if (studio.exitCode !== null) break;
  }
  throw new Error(`The studio did not open:\n${readFileSync(LOG, 'utf8')}`);
}

function stopStudio(): void {
  const studio = runningStudio();
  if (studio) process.kill(studio.pid);
  rmSync(STUDIO_FILE, { force: true });
}

function list(): void {
  const groups = { Situations: 'tests/situations', Scenes: 'src/resources/scenes', Prefabs: 'src/resources/prefabs' };
  for (const [title, folder] of Object.entries(groups)) {
    const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
      /(?<!\.test)\.ts$/.test(file),
    );
    console.log(`${title}: ${files.map((file) => basename(file, '.ts')).join(', ') || 'none'}`);
  }
}
