import { jsonParse } from '../../shared/jsonText';

export interface FileInfo {
  /** Path below the resource root, and below the address of the update. */
  name: string;
  /** MD5 of the file's bytes. */
  code: string;
}

/** The list of all files of one version of the app: "flist.json". */
export interface UpdateManifest {
  /** The version code of the app that the files were made for. */
  appVersion: number | string;
  version: string;
  /** The version as players read it. */
  descVersion?: string;
  updateTips?: { title: string; content: string };
  dirPaths: string[];
  fileInfoList: FileInfo[];
}

export function readManifest(text: string | undefined): UpdateManifest | undefined {
  const manifest = text ? jsonParse<UpdateManifest>(text) : undefined;
  if (!manifest?.version) return undefined;
  const { appVersion = 0, version, dirPaths = [], fileInfoList = [] } = manifest;
  return { ...manifest, appVersion, version, dirPaths, fileInfoList };
}

/** Whoever wrote it, a manifest reaches nothing outside the folder of the update. */
export function staysInside({ dirPaths, fileInfoList }: UpdateManifest): boolean {
  const folders = dirPaths.map((path) => path.replace(/\/$/, ''));
  return [...folders, ...fileInfoList.map(({ name }) => name)].every(isPlainPath);
}

function isPlainPath(path: unknown): boolean {
  if (typeof path !== 'string' || /[\\:\0]/.test(path)) return false;
  return path.split('/').every((step) => step !== '' && step !== '.' && step !== '..');
}

/** What has to be fetched and what has to go on the way from one version to another. */
export function difference(from: UpdateManifest, to: UpdateManifest): { changed: FileInfo[]; removed: FileInfo[] } {
  const before = new Map(from.fileInfoList.map(({ name, code }) => [name, code]));
  const after = new Set(to.fileInfoList.map(({ name }) => name));
  return {
    changed: to.fileInfoList.filter(({ name, code }) => before.get(name) !== code),
    removed: from.fileInfoList.filter(({ name }) => !after.has(name)),
  };
}
