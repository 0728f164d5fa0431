import { fromBase64, md5, toBase64 } from '../../shared/CrytoUtil';
import { clock } from '../../shared/clock';
import type { FileStore } from '../host';

/** "<svg" in Base64. */
const SVG = 'PHN2Z';

/** Where the files lie: a map in memory, or something that behaves like one. */
export interface Shelf {
  get(path: string): string | undefined;
  set(path: string, content: string): unknown;
  delete(path: string): unknown;
  keys(): Iterable<string>;
}

export interface FileSources {
  /** Files that came with the app. */
  packaged?: Readonly<Record<string, string>>;
  fetch?: (url: string) => Promise<Uint8Array | undefined>;
}

/** A phone's writable folder without a phone. Each change of the shelf is one step of a disk: done whole or not at all. */
export class StoredFiles implements FileStore {
  readonly root = '/phone/';

  constructor(
    private readonly shelf: Shelf = new Map(),
    private readonly sources: FileSources = {},
  ) {}

  exists(path: string): boolean {
    return this.shelf.get(path) !== undefined || this.below(asFolder(path)).length > 0;
  }

  read(path: string): string | undefined {
    const bytes = this.readBytes(path);
    return bytes && new TextDecoder().decode(bytes);
  }

  readBytes(path: string): Uint8Array | undefined {
    const kept = this.shelf.get(path);
    return kept === undefined ? undefined : fromBase64(contentOf(kept));
  }

  write(path: string, content: string | Uint8Array): boolean {
    const bytes = typeof content === 'string' ? new TextEncoder().encode(content) : content;
    this.shelf.set(path, `${clock.now()} ${toBase64(bytes)}`);
    return true;
  }

  append(path: string, content: string): boolean {
    return this.write(path, (this.read(path) ?? '') + content);
  }

  remove(path: string): boolean {
    const isThere = this.shelf.get(path) !== undefined;
    this.shelf.delete(path);
    return isThere;
  }

  move(from: string, to: string): boolean {
    const kept = this.shelf.get(from);
    if (kept === undefined) return false;
    this.shelf.set(to, kept);
    return this.remove(from);
  }

  /** Folders are there as soon as something is in them. */
  makeFolder(): boolean {
    return true;
  }

  removeFolder(path: string): boolean {
    for (const file of this.below(asFolder(path))) this.remove(file);
    return true;
  }

  list(path: string): string[] {
    const folder = asFolder(path);
    return [...new Set(this.below(folder).map((file) => file.slice(folder.length).split('/')[0]!))];
  }

  size(path: string): number {
    return this.readBytes(path)?.length ?? 0;
  }

  modifiedAt(path: string): number {
    return Number.parseInt(this.shelf.get(path) ?? '0', 10);
  }

  md5(path: string, done: (code: string) => void): void {
    const bytes = this.readBytes(path);
    void Promise.resolve(bytes ? md5(bytes) : '').then(done);
  }

  download(url: string, path: string, done: (isThere: boolean) => void): void {
    const fetching = this.sources.fetch?.(url) ?? Promise.resolve(undefined);
    fetching.then(
      (bytes) => done(bytes !== undefined && this.write(path, bytes)),
      () => done(false),
    );
  }

  addressOf(path: string): string {
    const content = contentOf(this.shelf.get(path) ?? '');
    // browsers know all other pictures by themselves
    return `data:${content.startsWith(SVG) ? 'image/svg+xml' : ''};base64,${content}`;
  }

  readPackaged(path: string): string | undefined {
    return this.sources.packaged?.[path];
  }

  private below(folder: string): string[] {
    return [...this.shelf.keys()].filter((file) => file.startsWith(folder));
  }
}

function asFolder(path: string): string {
  return path === '' || path.endsWith('/') ? path : `${path}/`;
}

/** Behind the time at which the file was written. */
function contentOf(kept: string): string {
  return kept.slice(kept.indexOf(' ') + 1);
}
