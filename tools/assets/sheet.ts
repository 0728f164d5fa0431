import { mkdir, writeFile } from 'node:fs/promises';
import sharp from 'sharp';
import { readGroups } from './groups';
import { drawing, rasterise } from './raster';

const WIDTH = 1600;
const GAP = 16;
const LABEL = 16;

/** `npx tsx tools/assets/sheet.ts GROUP [PART OF A PATH]` draws a group's pictures with their paths: shots/art-GROUP.png. */
async function sheet(group: string, part = ''): Promise<void> {
  const rows = [...(await readGroups(group)).values()].flat().filter(({ path }) => path.includes(part));
  const layers: { input: Buffer; left: number; top: number }[] = [];
  let [x, y, line] = [GAP, GAP, 0];
  for (const row of rows) {
    const png = await rasterise(drawing(row));
    const { data: input, info } = await sharp(png)
      .resize({ width: WIDTH - 2 * GAP, height: 900, fit: 'inside', withoutEnlargement: true })
      .toBuffer({ resolveWithObject: true });
    const name = row.path.slice(row.path.indexOf('/') + 1);
    const width = Math.max(info.width, name.length * 8);
    if (x + width > WIDTH - GAP) [x, y, line] = [GAP, y + line + GAP, 0];
    const text = `<svg width="${width}" height="${LABEL}"><text y="12" font-size="13" fill="#fff">${name}</text></svg>`;
    layers.push({ input, left: x, top: y }, { input: Buffer.from(text), left: x, top: y + info.height });
    x += width + GAP;
    line = Math.max(line, info.height + LABEL);
  }
  await mkdir('shots', { recursive: true });
  const file = `shots/art-${group}.png`;
  const background = '#7A4A78';
  const canvas = sharp({ create: { width: WIDTH, height: y + line + GAP, channels: 4, background } });
  await writeFile(file, await canvas.composite(layers).png().toBuffer());
  console.log(`${rows.length} pictures: ${file}`);
}

const [group, part] = process.argv.slice(2);
if (group) await sheet(group, part);
else console.error('Which group? Name a file of src/resources/art/pictures.');
