import { mkdir, readdir, readFile, rm, stat } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import type { FontEntry, Manifest, SoundEntry } from '../../src/engine/resources/manifest';
import { layOut, writeSheet } from './atlas';
import { copyChanged, writeWhole } from './files';
import { readFiles } from './groups';
import { drawing } from './raster';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));
const RESOURCES = path('../../src/resources/');
const OUTPUT = path('../../generated/assets/');

const AN_HOUR = 3_600_000;

const FONTS: FontEntry[] = [
  ['Changa One', 400, 'fonts/changa-one-400.woff2'],
  ['Nunito', 700, 'fonts/nunito-700.woff2'],
  ['Nunito', 800, 'fonts/nunito-800.woff2'],
];

/** Draws, packs and lists everything that the game shows and plays. What didn't change isn't made again. */
async function build(): Promise<void> {
  const start = performance.now();
  await mkdir(OUTPUT, { recursive: true });
  const pictures = await buildPictures();
  const manifest: Manifest = { pictures, sounds: await copySounds(), fonts: FONTS };
  for (const [, , file] of FONTS) await copyChanged(`${RESOURCES}art/${file}`, OUTPUT + file);
  await writeWhole(`${OUTPUT}manifest.json`, JSON.stringify(manifest));
  await removeOld(new Set(pictures.map(({ file }) => file)));
  const frames = pictures.reduce((sum, file) => sum + Object.keys(file.frames).length, 0);
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`${frames} pictures in ${pictures.length} files, ${seconds} s`);
}

async function buildPictures() {
  const sheets = [...(await readFiles())].flatMap(([name, rows]) => layOut(name, rows.map(drawing)));
  return Promise.all(sheets.map((sheet) => writeSheet(sheet, OUTPUT)));
}

interface SoundRow {
  file: string;
  seconds: number;
  loop?: boolean;
}

async function copySounds(): Promise<Record<string, SoundEntry>> {
  const rows = JSON.parse(await readFile(`${RESOURCES}audio/sounds.json`, 'utf8')) as Record<string, SoundRow>;
  const sounds: Record<string, SoundEntry> = {};
  for (const [key, { file, seconds, loop }] of Object.entries(rows)) {
    sounds[key] = loop ? [`${file}.mp3`, seconds, 1] : [`${file}.mp3`, seconds];
    await copyChanged(`${RESOURCES}${file}.mp3`, `${OUTPUT}${file}.mp3`);
  }
  return sounds;
}

/** Pictures that are no longer in use; young ones may belong to a build that runs beside this one. */
async function removeOld(current: Set<string>): Promise<void> {
  const entries = await readdir(OUTPUT, { withFileTypes: true });
  const unknown = entries.filter(
    (entry) => entry.isFile() && entry.name !== 'manifest.json' && !current.has(entry.name),
  );
  for (const { name } of unknown) {
    const { mtimeMs } = await stat(OUTPUT + name);
    if (Date.now() - mtimeMs > AN_HOUR) await rm(OUTPUT + name, { force: true });
  }
}

await build();
