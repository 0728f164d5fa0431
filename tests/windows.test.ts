import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { expect, test } from 'vitest';

const SOURCES = resolve(import.meta.dirname, '../src');
const files = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' }).filter((file) =>
  /(?<!\.test)\.ts$/.test(file),
);

const declared = files.flatMap((file) => {
  const code = readFileSync(join(SOURCES, file), 'utf8');
  const blocks = [...code.matchAll(/ interface Windows \{\n(.*?)\n {2}\}/gs)].map((match) => match[1]!);
  return blocks.flatMap((block) => [...block.matchAll(/^ {4}(\w+): /gm)].map((match) => ({ name: match[1]!, code })));
});

test('every declared window exists, and is declared beside its code', () => {
  const hasPrefab = (name: string) =>
    ['prefabs', 'prefabs/package'].some((folder) => existsSync(join(SOURCES, 'resources', folder, `${name}.ts`)));
  const isWhole = ({ name, code }: { name: string; code: string }) =>
    hasPrefab(name) && code.includes(`export class ${name} `);
  expect(declared.length).toBeGreaterThan(0);
  expect(declared.filter((window) => !isWhole(window)).map(({ name }) => name)).toEqual([]);
});
