import { existsSync } from 'node:fs';
import { mkdir, readdir, readFile, rm, stat } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { type FontEntry, filesOf, type Manifest, type SoundEntry } from '../../src/engine/resources/manifest';
import { layOut, writeSheet } from './atlas';
import { ASSETS, LIST, writeHashed, writeWhole } from './files';
import { readFiles } from './groups';
import { drawing } from './raster';

const RESOURCES = fileURLToPath(new URL('../../src/resources/', import.meta.url));

const AN_HOUR = 3_600_000;

const FONTS: FontEntry[] = [
  ['Changa One', 400, 'fonts/changa-one-400.woff2'],
  ['Nunito', 700, 'fonts/nunito-700.woff2'],
  ['Nunito', 800, 'fonts/nunito-800.woff2'],
];

/** Draws, packs and lists everything that the game shows and plays. What didn't change isn't made again. */
async function build(): Promise<void> {
  if (!existsSync(LIST)) console.log('Drawing the pictures, which takes a minute ...');
  const start = performance.now();
  await mkdir(ASSETS, { recursive: true });
  const pictures = await buildPictures();
  const manifest: Manifest = { pictures, sounds: await copySounds(), fonts: await copyFonts() };
  await writeWhole(LIST, JSON.stringify(manifest));
  await removeOld(new Set(filesOf(manifest)));
  const frames = pictures.reduce((sum, file) => sum + Object.keys(file.frames).length, 0);
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`${frames} pictures in ${pictures.length} files, ${seconds} s`);
}

async function buildPictures() {
  const sheets = [...(await readFiles())].flatMap(([name, rows]) => layOut(name, rows.map(drawing)));
  return Promise.all(sheets.map((sheet) => writeSheet(sheet, ASSETS)));
}

interface SoundRow {
  file: string;
  seconds: number;
  loop?: boolean;
}

async function copySounds(): Promise<Record<string, SoundEntry>> {
  const rows = JSON.parse(await readFile(`${RESOURCES}audio/sounds.json`, 'utf8')) as Record<string, SoundRow>;
  const entries = Object.entries(rows).map(async ([key, { file, seconds, loop }]) => {
    const copy = await copyHashed(RESOURCES, `${file}.mp3`);
    return [key, loop ? [copy, seconds, 1] : [copy, seconds]] as [string, SoundEntry];
  });
  return Object.fromEntries(await Promise.all(entries));
}

function copyFonts(): Promise<FontEntry[]> {
  return Promise.all(
    FONTS.map(
      async ([family, weight, file]) => [family, weight, await copyHashed(`${RESOURCES}art/`, file)] as FontEntry,
    ),
  );
}

async function copyHashed(folder: string, file: string): Promise<string> {
  const content = await readFile(folder + file);
  return writeHashed(ASSETS, file, content, () => content);
}

/** Files that are no longer in use; young ones may belong to a build that runs beside this one. */
async function removeOld(current: Set<string>): Promise<void> {
  for (const path of await readdir(ASSETS, { recursive: true })) {
    const file = path.replaceAll('\\', '/');
    if (current.has(file)) continue;
    // that one may clear up, too
    const entry = await stat(ASSETS + file).catch(() => undefined);
    if (entry?.isFile() && Date.now() - entry.mtimeMs > AN_HOUR) await rm(ASSETS + file, { force: true });
  }
}

await build();
