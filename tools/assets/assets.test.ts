import { mkdtemp, readdir, rm, stat } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { nearestWidth, pictureIndex } from '../../src/engine/resources/manifest';
import type { Picture } from '../../src/resources/art/Picture';
import sounds from '../../src/resources/audio/sounds.json';
import { layOut, type Sheet, writeSheet } from './atlas';
import { readFiles } from './groups';
import { drawing } from './raster';

let folder: string;
beforeAll(async () => {
  folder = `${await mkdtemp(`${tmpdir()}/art-`)}/`;
});
afterAll(() => rm(folder, { recursive: true }));

const square = (path: string, colour: string): Picture => ({
  path,
  w: 10,
  h: 20,
  insets: [2, 3, 4, 5],
  draw: () => `<rect x="-5" y="-10" width="10" height="20" fill="${colour}"/>`,
});

test('all pictures fit in their files, side by side, and their insets leave a middle', async () => {
  const sheets = [...(await readFiles())].flatMap(([name, rows]) => layOut(name, rows.map(drawing)));
  expect(sheets.flatMap(faults)).toEqual([]);
});

function faults({ width, height, places }: Sheet): string[] {
  const boxes = places.map(({ drawing: { picture, density }, x, y }) => ({
    ...picture,
    x,
    y,
    right: x + Math.ceil(picture.w * density),
    bottom: y + Math.ceil(picture.h * density),
  }));
  return boxes.flatMap((a, i) => {
    const [left, right, top, bottom] = a.insets ?? [0, 0, 0, 0];
    const hit = boxes.slice(i + 1).find((b) => a.x < b.right && b.x < a.right && a.y < b.bottom && b.y < a.bottom);
    return [
      ...(a.right > width || a.bottom > height ? [`${a.path} reaches out of its file`] : []),
      ...(left + right >= a.w || top + bottom >= a.h ? [`${a.path} is all corners`] : []),
      ...(hit ? [`${a.path} lies on ${hit.path}`] : []),
    ];
  });
}

test('a changed picture gets a new file, an unchanged one keeps its own', async () => {
  const write = async (...pictures: Picture[]) => {
    const [sheet] = layOut('test', pictures.map(drawing));
    return writeSheet(sheet!, folder);
  };
  const first = await write(square('a', 'red'), square('b', 'blue'));
  const written = await stat(folder + first.file);
  expect((await write(square('a', 'red'), square('b', 'blue'))).file).toBe(first.file);
  expect((await stat(folder + first.file)).mtimeMs).toBe(written.mtimeMs);
  expect((await write(square('a', 'red'), square('b', 'green'))).file).not.toBe(first.file);
  expect(await readdir(folder)).toHaveLength(2);
});

test('a picture is found by its path, in pixels and in design units', async () => {
  const [sheet] = layOut('test', [drawing({ ...square('kit/a', 'red'), density: 1.5 })]);
  const find = pictureIndex({ pictures: [await writeSheet(sheet!, folder)], sounds: {}, fonts: [] }, 'assets/');
  expect(find('kit/a')).toMatchObject({ x: 0, y: 0, w: 15, h: 30, width: 10, height: 20, insets: [2, 3, 4, 5] });
  expect(find('kit/b')).toBeUndefined();
});

test.each([
  [800, 'scene/market-960'],
  [1136, 'scene/market-1138'],
  [1600, 'scene/market-1684'],
])('a display %i wide shows %s', (width, path) => {
  expect(nearestWidth('scene/market', width)).toBe(path);
});

test('every listed sound is there', async () => {
  const files = Object.values(sounds).map(({ file }) => new URL(`../../src/resources/${file}.mp3`, import.meta.url));
  await expect(Promise.all(files.map((file) => stat(file)))).resolves.toHaveLength(files.length);
});
