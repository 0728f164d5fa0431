import { createHash, randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { access, mkdir, rename, writeFile } from 'node:fs/promises';
import { dirname, extname } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Manifest } from '../../src/engine/resources/manifest.ts';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));
const UNFINISHED = path('../../.cache/unfinished/');
/** Served as they are; the page is built with the list of them. */
export const ASSETS = path('../../generated/public/assets/');
export const LIST = path('../../generated/assets/manifest.json');

export const readList = (): Manifest => JSON.parse(readFileSync(LIST, 'utf8'));

/** Puts a file in place in one go, so that nobody ever reads half of it. */
export async function writeWhole(file: string, content: string | Buffer): Promise<void> {
  await Promise.all([UNFINISHED, dirname(file)].map((folder) => mkdir(folder, { recursive: true })));
  const unfinished = UNFINISHED + randomUUID();
  await writeFile(unfinished, content);
  await rename(unfinished, file);
}

/**
 * Writes a file unless it is there, under a name that changes with its content, and answers with that name: browsers may
 * keep it for good. `content` is what it is made from.
 */
export async function writeHashed(
  folder: string,
  name: string,
  content: string | Buffer,
  make: () => Buffer | Promise<Buffer>,
): Promise<string> {
  const ending = extname(name);
  const file = `${name.slice(0, -ending.length)}-${shortHash(content).slice(0, 8)}${ending}`;
  const exists = await access(folder + file).then(
    () => true,
    () => false,
  );
  if (!exists) await writeWhole(folder + file, await make());
  return file;
}

export const shortHash = (content: string | Buffer): string =>
  createHash('sha256').update(content).digest('hex').slice(0, 16);
