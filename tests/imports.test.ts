/*
 * Checks the layering of the source tree by reading the files as text, with regular expressions
 * and no compiler. One check follows imports, the other the members of the global `g`, which could
 * reach a higher floor without any import. Both find the floor of a file by its path and then ask
 * whether the floor of the other side can be reached through the table. Each scan comes with small
 * samples that must be caught, so a pattern that stops matching doesn't pass unnoticed.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { expect, test } from 'vitest';

const ROOT = resolve(import.meta.dirname, '..');

/** The floors of the house: each folder stands on those named here and on what they stand on. */
const STANDS_ON: Record<string, string[]> = {
  'src/shared': [],
  'src/resources/texts': [],
  'src/resources/audio': [],
  'src/resources/art/lib': ['src/shared'],
  'src/engine': ['src/shared'],
  'src/platform': ['src/shared'],
  'src/protocol': ['src/shared'],
  'src/kit': ['src/engine', 'src/resources/art/lib'],
  'src/core': ['src/kit', 'src/platform', 'src/protocol', 'src/resources/texts', 'src/resources/audio'],
  'src/shell': ['src/core'],
  'src/activities': ['src/shell'],
  'src/payments': ['src/activities'],
  'src/lobby': ['src/payments'],
  'src/table': ['src/lobby'],
  'src/social': ['src/table'],
  'src/games': ['src/table'],
  'src/hundred': ['src/table'],
  'src/start': ['src/games', 'src/hundred', 'src/social'],
  'src/resources': ['src/start', 'src/resources/art/lib'],
  config: ['src/shared'],
  server: ['config', 'src/protocol', 'src/resources/art/lib'],
};

test('imports point down the floors of the house', () => {
  const files = [...sourcesIn('src'), ...sourcesIn('server')];
  // An empty list of files would let the next expectation pass without checking anything.
  expect(files.length).toBeGreaterThan(0);
  expect(files.flatMap((file) => wrongImports(file, readFileSync(join(ROOT, file), 'utf8')))).toEqual([]);
});

test.each([
  ['src/engine/Node.ts', "import { g } from '../core/context';"],
  ['src/core/deep/file.ts', "export * from '../../lobby/Lobby';"],
  ['src/shell/Dialog.ts', "const view = await import('../games/korrin/Table');"],
  ['src/lobby/Lobby.ts', "import { BagView } from '../resources/prefabs/BagView';"],
  ['src/kit/Tile.ts', "import { Sprite } from 'pixi.js';"],
  ['server/main.ts', "import type { Room } from '../src/lobby/Room';"],
])('an import up the floors is found: %s with %s', (file, code) => {
  expect(wrongImports(file, code)).toHaveLength(1);
});

/** Each member of `g` with the files that declare it. */
const owners = new Map<string, string[]>();
// Runs while the module loads, so the map is full before a test asks for it. The block ends at the
// first closing brace indented by at most two spaces, which fits an interface at the top level as
// well as one nested in a declaration.
for (const file of sourcesIn('src')) {
  for (const [, members] of readFileSync(join(ROOT, file), 'utf8').matchAll(
    /interface Context \{\n(.*?)\n {0,2}\}/gs,
  )) {
    for (const [, name] of members!.matchAll(/^ {2,4}(\w+)\??[:(]/gm))
      owners.set(name!, [...(owners.get(name!) ?? []), file]);
  }
}

test('nobody uses a member of `g` that is declared on a floor above him', () => {
  // Proves that the scan above found declarations; with an empty map no member would count as
  // wrong.
  expect(owners.get('ui')).toEqual(['src/shell/Ui.ts']);
  expect(sourcesIn('src').flatMap((file) => wrongMembers(file, readFileSync(join(ROOT, file), 'utf8')))).toEqual([]);
});

test.each([
  ['src/core/http/Http.ts', "if (failed) g.ui.showTopTip('');"],
  ['src/shell/Dialog.ts', 'const { user, tableRoad } = g;'],
])('a member from above is found: %s with %s', (file, code) => {
  expect(wrongMembers(file, code)).toHaveLength(1);
});

function wrongMembers(file: string, code: string): string[] {
  const home = floorOf(file)!;
  // Comments go first, as a mention of `g.ui` in prose is no use of it.
  const spoken = code.replace(/\/\*[\s\S]*?\*\/|\/\/.*/g, '');
  // The lookbehind keeps out longer names that end in g, members called g and quoted text that
  // begins with it.
  const used = [...spoken.matchAll(/(?<![\w.'`])g\??\.(\w+)/g)].map((match) => match[1]!);
  // Destructuring counts as well: `const { user, tableRoad } = g;` yields user and tableRoad.
  const taken = [...spoken.matchAll(/\{([^{}]*)\} = g;/g)].flatMap(
    (match) => match[1]!.match(/\w+(?=\s*(,|:|$))/g) ?? [],
  );
  // With several declaring files, one within reach is enough. A name that nobody declares gives
  // undefined and is dropped.
  const isAbove = (name: string) => owners.get(name)?.every((owner) => !reaches(home, floorOf(owner)!));
  return [...used, ...taken].filter(isAbove).map((name) => `${file} uses g.${name}`);
}

function sourcesIn(folder: string): string[] {
  const files = readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' });
  // Forward slashes on every system, because floors are compared as text.
  return files.filter((file) => /(?<!\.test)\.ts$/.test(file)).map((file) => `${folder}/${file.replaceAll('\\', '/')}`);
}

function wrongImports(file: string, code: string): string[] {
  const home = floorOf(file);
  // A file on no floor may import whatever it likes.
  if (!home) return [];
  // Matches static, re-exporting, bare and dynamic imports with single quotes; type imports count
  // too.
  const imports = [...code.matchAll(/(?:^|\s)(?:from|import)\s*\(?\s*'([^']+)'/g)].map((match) => match[1]!);
  return imports.filter((target) => !mayImport(home, file, target)).map((target) => `${file} imports ${target}`);
}

function mayImport(home: string, file: string, target: string): boolean {
  // Packages are free to all, except the drawing library, which belongs to the engine alone.
  if (!target.startsWith('.')) return !target.startsWith('pixi.js') || home === 'src/engine';
  const other = floorOf(relative(ROOT, join(ROOT, dirname(file), target)));
  // A relative target that lies on no floor is refused.
  return other !== undefined && reaches(home, other);
}

function reaches(from: string, to: string): boolean {
  // Goes down the table recursively, so it must hold no circle, and each floor named in a list
  // needs an entry of its own.
  return from === to || STANDS_ON[from]!.some((floor) => reaches(floor, to));
}

function floorOf(file: string): string | undefined {
  // The first match wins, so nested folders must precede their parent in the table:
  // `src/resources/texts/a.ts` would otherwise count as `src/resources`. The added slashes let a
  // folder match itself but not a longer name with the same beginning.
  return Object.keys(STANDS_ON).find((floor) => `${file}/`.startsWith(`${floor}/`));
}
