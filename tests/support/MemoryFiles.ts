import type { FileStore } from '../../src/platform/host';

/** A phone's writable folder in memory. */
export class MemoryFiles implements FileStore {
  readonly root = '/memory/';
  readonly contents = new Map<string, string | Uint8Array>();

  exists(path: string): boolean {
    return this.contents.has(path) || this.list(path).length > 0;
  }

  read(path: string): string | undefined {
    const content = this.contents.get(path);
    return typeof content === 'object' ? new TextDecoder().decode(content) : content;
  }

  readBytes(path: string): Uint8Array | undefined {
    const content = this.contents.get(path);
    return typeof content === 'string' ? new TextEncoder().encode(content) : content;
  }

  write(path: string, content: string | Uint8Array): boolean {
    this.contents.set(path, content);
    return true;
  }

  append(path: string, content: string): boolean {
    return this.write(path, (this.read(path) ?? '') + content);
  }

  remove(path: string): boolean {
    return this.contents.delete(path);
  }

  move(from: string, to: string): boolean {
    const content = this.contents.get(from);
    return content !== undefined && this.write(to, content) && this.remove(from);
  }

  makeFolder(): boolean {
    return true;
  }

  removeFolder(path: string): boolean {
    for (const name of this.list(path)) this.remove(path + name);
    return true;
  }

  list(path: string): string[] {
    return [...this.contents.keys()].filter((file) => file.startsWith(path)).map((file) => file.slice(path.length));
  }

  size(path: string): number {
    return this.readBytes(path)?.length ?? 0;
  }

  modifiedAt(): number {
    return 0;
  }
}
