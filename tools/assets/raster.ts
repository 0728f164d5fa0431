import { createHash } from 'node:crypto';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { renderAsync } from '@resvg/resvg-js';
import { svgDocument } from '../../src/resources/art/lib/document';
import type { Picture } from '../../src/resources/art/Picture';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));
const CACHE = path('../../.cache/art/');
const FONTS = ['changa-one-400', 'nunito-700', 'nunito-800'].map((name) =>
  path(`../../src/resources/art/fonts/${name}.ttf`),
);
/** Raise it when this file draws the same SVG differently. */
const VERSION = 1;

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

export const shortHash = (text: string): string => createHash('sha256').update(text).digest('hex').slice(0, 16);

/** The picture as PNG, from the cache if it was drawn before. */
export async function rasterise({ svg, density, key }: Drawing): Promise<Buffer> {
  const cached = `${CACHE}${key}.png`;
  try {
    return await readFile(cached);
  } catch {
    const image = await renderAsync(svg, {
      fitTo: { mode: 'zoom', value: density },
      font: svg.includes('<text')
        ? { loadSystemFonts: false, fontFiles: FONTS, defaultFontFamily: 'Nunito' }
        : { loadSystemFonts: false },
    });
    const png = image.asPng();
    await mkdir(CACHE, { recursive: true });
    await writeFile(cached, png);
    return png;
  }
}
