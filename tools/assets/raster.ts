import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import { svgDocument } from '../../src/resources/art/lib/document';
import type { Picture } from '../../src/resources/art/Picture';
import { shortHash, writeWhole } from './files';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));
const CACHE = path('../../.cache/art/');
const FONTS = ['changa-one-400', 'nunito-700', 'nunito-800'].map((name) =>
  path(`../../src/resources/art/fonts/${name}.ttf`),
);
/** Raise it when this file draws the same SVG differently. */
const VERSION = 2;

/** A picture whose SVG is written but not yet turned into pixels. */
export interface Drawing {
  picture: Picture;
  svg: string;
  density: number;
  /** Changes with anything that changes the pixels. */
  key: string;
}

export function drawing(picture: Picture): Drawing {
  const density = picture.density ?? 2;
  const svg = svgDocument(picture.w, picture.h, picture.draw());
  return { picture, svg, density, key: shortHash(`${VERSION} ${density} ${svg}`) };
}

/** The picture as PNG, from the cache if it was drawn before. */
export async function rasterise(drawing: Drawing): Promise<Buffer> {
  const cached = `${CACHE}${drawing.key}.png`;
  try {
    return await readFile(cached);
  } catch {
    const png = await draw(drawing);
    await writeWhole(cached, png);
    return png;
  }
}

async function draw({ picture, svg, density }: Drawing): Promise<Buffer> {
  // the inner shadows of emoji leave hard steps at their edges: those are drawn larger and made smaller
  const finer = svg.includes('<feColorMatrix') ? 3 : 1;
  const image = await renderAsync(svg, {
    fitTo: { mode: 'zoom', value: density * finer },
    font: { loadSystemFonts: false, ...(svg.includes('<text') && { fontFiles: FONTS, defaultFontFamily: 'Nunito' }) },
  });
  const png = image.asPng();
  if (finer === 1) return png;
  const [width, height] = [Math.ceil(picture.w * density), Math.ceil(picture.h * density)];
  return sharp(png).resize(width, height, { fit: 'fill' }).png().toBuffer();
}
