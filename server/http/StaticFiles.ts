/*
 * Turns a request path into a file of one folder, with its type by extension and a version made
 * from length and modification time; whatever can't be found or read gives undefined.
 */
import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import type { WebReply } from '../web/messages';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** The files of a folder, and of nothing outside it. */
export class StaticFiles {
  constructor(private readonly folder: string) {}

  async find(path: string): Promise<WebReply | undefined> {
    const relative = normalize(decode(path)).replace(/^[/\\]+/, '') || 'index.html';
    if (relative.startsWith('..') || relative.includes('\0')) return undefined;
    try {
      const file = join(this.folder, relative);
      const [body, { mtimeMs }] = await Promise.all([readFile(file), stat(file)]);
      const type = TYPES[extname(relative)] ?? 'application/octet-stream';
      return { status: 200, type, body, version: `${body.length}-${mtimeMs}` };
    } catch {
      return undefined;
    }
  }
}

function decode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    // A stray % makes decodeURIComponent throw; the path is then used as it came.
    return path;
  }
}
