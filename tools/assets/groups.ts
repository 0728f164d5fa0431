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
  const groups = await readGroups();
  const moments = new Map(Object.entries(MOMENTS).flatMap(([name, paths]) => paths.map((path) => [path, name])));
  const files = new Map<string, Picture[]>();
  for (const [group, pictures] of groups) {
    for (const picture of pictures) {
      const name = moments.get(picture.path) ?? group;
      files.set(name, [...(files.get(name) ?? []), picture]);
      moments.delete(picture.path);
    }
  }
  if (moments.size) throw new Error(`No picture at ${[...moments.keys()].join(', ')}: named in moments.ts`);
  return files;
}
