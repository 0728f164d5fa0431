import { type FileStore, host } from '../../platform/host';
import { type FileInfo, readManifest, type UpdateManifest } from './manifest';

/** Files in here take the place of those that came with the app, unless the marker is there. */
const FOLDER = 'update/';

/**
 * Lies beside the folder while the files in it don't belong together. The phone starts the app without the folder then,
 * and the app clears it away: a phone that was switched off halfway runs one version or another, never a mixture.
 */
const MARKER = 'update.unfinished';

export const MANIFEST = 'flist.json';

const files = (): FileStore => host.files!;

export const applied = (name: string): string => FOLDER + name;
const PENDING = '.update';
/** Fetched, not yet in use. */
export const pending = (name: string): string => applied(name) + PENDING;

export function appliedManifest(): UpdateManifest | undefined {
  return readManifest(files().read(applied(MANIFEST)));
}

export function makeFolders(paths: readonly string[] = []): void {
  for (const path of ['', ...paths]) files().makeFolder(applied(path));
}

export function hasCode(path: string, code: string): Promise<boolean> {
  return new Promise((answer) => files().md5(path, (found) => answer(found !== '' && found === code)));
}

/** From here to `finishChange` the folder is a building site. False when a full disk has no room for the sign. */
export function beginChange(): boolean {
  return files().write(MARKER, '1');
}

export function finishChange(): void {
  files().remove(MARKER);
}

/** Back to the files that came with the app. */
export function discardUpdate(): void {
  beginChange();
  files().removeFolder(FOLDER);
  finishChange();
}

export function clearUnfinished(): void {
  if (files().exists(MARKER)) discardUpdate();
}

export function putInPlace({ name }: Pick<FileInfo, 'name'>): void {
  files().move(pending(name), applied(name));
}

/** What was fetched for versions that others overtook: their files have other names, so nothing would ever replace them. */
export function removePending(folders: readonly string[]): void {
  for (const folder of ['', ...folders.map((path) => path.replace(/\/?$/, '/'))]) {
    const names = files().list(applied(folder));
    for (const name of names) if (name.endsWith(PENDING)) files().remove(applied(folder + name));
  }
}
