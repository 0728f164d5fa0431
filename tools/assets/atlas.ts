import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp from 'sharp';
import type { FrameEntry, PictureFile } from '../../src/engine/resources/manifest';
import { writeHashed } from './files';
import { type Drawing, rasterise } from './raster';

const LARGEST = 2048;
/** Room between pictures, so that none shows at its neighbour's edge when it is drawn small. */
const GAP = 4;
const WEBP = { quality: 80, alphaQuality: 85, smartSubsample: true, effort: 6 };

interface Place {
  drawing: Drawing;
  x: number;
  y: number;
}

interface Box extends Place {
  width: number;
  height: number;
}

/** One file to be written: its pictures lie where they will be drawn. */
export interface Sheet {
  name: string;
  width: number;
  height: number;
  places: Place[];
}

/** Lays the pictures of a group out: single ones by themselves, the others in atlases of one density each. */
export function layOut(group: string, drawings: Drawing[]): Sheet[] {
  const sheets: Sheet[] = [];
  const shared = new Map<number, Drawing[]>();
  for (const drawing of drawings) {
    if (drawing.picture.alone) sheets.push(single(drawing));
    else shared.set(drawing.density, [...(shared.get(drawing.density) ?? []), drawing]);
  }
  for (const members of shared.values()) sheets.push(...pack(group, members));
  return sheets;
}

const pixels = (size: number, { density }: Drawing) => Math.ceil(size * density);

function single(drawing: Drawing): Sheet {
  const { path, w, h } = drawing.picture;
  return {
    name: path.replaceAll('/', '-'),
    width: pixels(w, drawing),
    height: pixels(h, drawing),
    places: [{ drawing, x: 0, y: 0 }],
  };
}

function pack(group: string, drawings: Drawing[]): Sheet[] {
  const packer = new MaxRectsPacker<Box>(LARGEST, LARGEST, GAP, { smart: true, pot: false, border: 0 });
  packer.addArray(
    drawings.map((drawing) => ({
      drawing,
      x: 0,
      y: 0,
      width: pixels(drawing.picture.w, drawing),
      height: pixels(drawing.picture.h, drawing),
    })),
  );
  return packer.bins.map(({ width, height, rects }) => ({ name: group, width, height, places: rects }));
}

export async function writeSheet(sheet: Sheet, folder: string): Promise<PictureFile> {
  const content = sheet.places.map(({ drawing, x, y }) => `${drawing.key} ${x} ${y}`).join() + JSON.stringify(WEBP);
  const file = await writeHashed(folder, `${sheet.name}.webp`, content, () => compose(sheet));
  const frames = Object.fromEntries(sheet.places.map((place) => [place.drawing.picture.path, frameEntry(place)]));
  return { file, scale: sheet.places[0]!.drawing.density, frames };
}

const frameEntry = ({ drawing: { picture }, x, y }: Place) =>
  [x, y, picture.w, picture.h, ...(picture.insets ?? [])] as FrameEntry;

async function compose({ width, height, places }: Sheet): Promise<Buffer> {
  const layers = await Promise.all(
    places.map(async ({ drawing, x, y }) => ({ input: await rasterise(drawing), left: x, top: y })),
  );
  return sharp({ create: { width, height, channels: 4, background: { r: 0, g: 0, b: 0, alpha: 0 } } })
    .composite(layers)
    .webp(WEBP)
    .toBuffer();
}
