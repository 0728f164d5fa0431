import { readdir } from 'node:fs/promises';
import { MOMENTS } from '../../src/resources/art/moments';
import type { Picture } from '../../src/resources/art/Picture';

const FOLDER = new URL('../../src/resources/art/pictures/', import.meta.url);

/** All picture tables by the name of their file. */
export async function readGroups(only?: string): Promise<Map<string, Picture[]>> {
  const names = (await readdir(FOLDER)).filter((file) => file.endsWith('.ts')).map((file) => file.slice(0, -3));
  const groups = new Map<string, Picture[]>();
  const known = new Set<string>();
  for (const name of names.sort()) {
    if (only && name !== only) continue;
    const { pictures } = (await import(new URL(`${name}.ts`, FOLDER).href)) as { pictures: Picture[] };
    for (const { path } of pictures) {
      if (known.has(path)) throw new Error(`Two pictures want the path "${path}"; one is in pictures/${name}.ts`);
      known.add(path);
    }
    groups.set(name, pictures);
  }
  if (only && !groups.size) throw new Error(`There is no group "${only}"; there are ${names.join(', ')}`);
  return groups;
}

/** The groups as they are packed: what one moment needs lies together. */
export async function readFiles(): Promise<Map<string, Picture[]>> {
  const moments = Object.entries(MOMENTS).flatMap(([name, wanted]) => wanted.map((path) => ({ name, path, found: 0 })));
  const files = new Map<string, Picture[]>();
  for (const [group, pictures] of await readGroups()) {
    for (const picture of pictures) {
      const moment = moments.find(({ path }) =>
        path.endsWith('/') ? picture.path.startsWith(path) : picture.path === path,
      );
      if (moment) moment.found++;
      const name = moment?.name ?? group;
      files.set(name, [...(files.get(name) ?? []), picture]);
    }
  }
  const missing = moments.filter(({ found }) => !found).map(({ path }) => path);
  if (missing.length) throw new Error(`moments.ts names pictures that nobody draws: ${missing.join(', ')}`);
  return files;
}
