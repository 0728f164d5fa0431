import { randomUUID } from 'node:crypto';
import { copyFile, mkdir, rename, stat, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

const UNFINISHED = fileURLToPath(new URL('../../.cache/unfinished/', import.meta.url));

/** Puts a file in place in one go, so that nobody ever reads half of it. */
export async function writeWhole(file: string, content: string | Buffer): Promise<void> {
  await Promise.all([UNFINISHED, dirname(file)].map((folder) => mkdir(folder, { recursive: true })));
  const unfinished = UNFINISHED + randomUUID();
  await writeFile(unfinished, content);
  await rename(unfinished, file);
}

export async function copyChanged(from: string, to: string): Promise<void> {
  const [source, target] = await Promise.all([stat(from), stat(to).catch(() => undefined)]);
  if (target && target.size === source.size && target.mtimeMs >= source.mtimeMs) return;
  await mkdir(dirname(to), { recursive: true });
  await copyFile(from, to);
}
