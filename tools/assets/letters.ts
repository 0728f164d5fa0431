import { writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { Resvg } from '@resvg/resvg-js';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));
const FONT = path('../../src/resources/art/fonts/changa-one-400.ttf');
const FILE = path('../../server/content/letters.json');
const LETTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+-%&!?.,:'";
const SIZE = 100;

/**
 * `npx tsx tools/assets/letters.ts` writes the outlines of the display face's letters, 100 high. The operator draws his
 * pictures' words with them: a picture that travels by itself can't bring a font along.
 */
function outline(letter: string): string {
  const escaped = letter.replace('&', '&amp;');
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">' +
    `<text font-family="Changa One" font-size="${SIZE}">${escaped}</text></svg>`;
  const font = { loadSystemFonts: false, fontFiles: [FONT], defaultFontFamily: 'Changa One' };
  const [, shape = ''] = /<path[^>]* d="([^"]+)"/.exec(new Resvg(svg, { font }).toString()) ?? [];
  return shape
    .replace(/-?\d+\.\d+/g, (number) => String(Number(Number(number).toFixed(1))))
    .replace(/ ?([A-Z]) ?/g, '$1');
}

await writeFile(
  FILE,
  `${JSON.stringify(Object.fromEntries([...LETTERS].map((letter) => [letter, outline(letter)])), null, 2)}\n`,
);
