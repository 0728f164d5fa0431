import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { writeWhole } from './files';

const FILE = fileURLToPath(new URL('../../src/resources/art/lib/emoji.json', import.meta.url));

/** Gives every id of an emoji a name that no other picture uses, and shortens its paths. */
function tidy(name: string, body: string): string {
  const prefix = name.replaceAll('-', '');
  // decimals are cut, never rounded: in a packed path the digits before a point may be arc flags
  let svg = body.replace(/ d="[^"]+"/g, (path) => path.replace(/(\.\d\d)\d+/g, '$1'));
  const ids = [...body.matchAll(/id="([^"]+)"/g)].map(([, id]) => id!).sort((a, b) => b.length - a.length);
  for (const [i, id] of ids.entries()) {
    svg = svg
      .replaceAll(`id="${id}"`, `id="${prefix}${i}"`)
      .replaceAll(`#${id})`, `#${prefix}${i})`)
      .replaceAll(`#${id}"`, `#${prefix}${i}"`);
  }
  return svg;
}

/** `npx tsx tools/assets/addEmoji.ts ICONS.JSON NAME ...`; the file comes with the package @iconify-json/fluent-emoji. */
async function add(source: string, names: string[]): Promise<void> {
  const { icons } = JSON.parse(readFileSync(source, 'utf8')) as { icons: Record<string, { body: string }> };
  const emoji = JSON.parse(readFileSync(FILE, 'utf8')) as Record<string, string>;
  for (const name of names) {
    const icon = icons[name];
    if (!icon) throw new Error(`There is no emoji "${name}" in ${source}`);
    emoji[name] ??= tidy(name, icon.body);
  }
  const lines = Object.entries(emoji).map(([name, body]) => ` ${JSON.stringify(name)}: ${JSON.stringify(body)}`);
  await writeWhole(FILE, `{\n${lines.join(',\n')}\n}\n`);
}

const [source, ...names] = process.argv.slice(2);
if (source && names.length) await add(source, names);
else console.error('Name the icons.json of @iconify-json/fluent-emoji and the emoji to add.');
