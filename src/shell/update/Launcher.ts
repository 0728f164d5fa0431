import { g } from '../../core/context';
import { compareVersion } from '../../core/helpers/compareVersion';
import { host } from '../../platform/host';
import { clock } from '../../shared/clock';
import { isSigned } from './isSigned';
import { difference, type FileInfo, readManifest, staysInside, type UpdateManifest } from './manifest';
import {
  applied,
  appliedManifest,
  beginChange,
  clearUnfinished,
  discardUpdate,
  finishChange,
  hasCode,
  MANIFEST,
  makeFolders,
  pending,
  putInPlace,
  removePending,
} from './updateFolder';

declare module '../../core/context' {
  interface Context {
    /** Phones update themselves; a browser always loads the newest. */
    launcher?: Launcher;
  }
}

export type UpdateResult =
  'Success' | 'NotNeedUpdate' | 'ToSilentDownload' | 'SilentDownloadDone' | 'NetworkError' | 'Md5Error' | 'OtherError';

type OnEnd = (isUpdated: boolean, needsRestart: boolean) => void;

const DIGEST = 'flist.md5';
const SIGNATURE = 'flist.sig';

const LIST_PATIENCE = 12_000;
const FILE_PATIENCE = 32_000;
const CHECKS_PER_FRAME = 30;
const MOVES_PER_FRAME = 6;
const FRAME = 16;
/** Turns on the content server before the update server gets one. */
const CONTENT_SERVER_TURNS = 4;

/** Ends an update before its time. */
class UpdateEnd extends Error {
  constructor(readonly result: UpdateResult) {
    super(result);
  }
}

/**
 * Keeps a phone's app up to date without its store. While the player is in the lobby the changed files are fetched; at the
 * next start they are put in place, all or none.
 */
export class Launcher {
  private needsUpdate = false;
  private needsRestart = false;
  private isFetching = false;
  private hasFetched = false;
  private turn = 0;

  init(): void {
    clearUnfinished();
  }

  /** The manifest of the files in use. */
  getCurrentFlistJson(): UpdateManifest | undefined {
    return appliedManifest() ?? readManifest(host.files!.readPackaged(MANIFEST));
  }

  getNeedUpdate(): boolean {
    return this.needsUpdate;
  }

  getNeedRestartApp(): boolean {
    return this.needsRestart;
  }

  /** Compares with what the last sign-in said; asks no server. */
  checkNeedUpdate(): void {
    this.needsRestart = false;
    const current = this.getCurrentFlistJson();
    if (!current) return;
    if (g.packageAppVersionCode > Number(current.appVersion)) this.returnToPackage();
    const newestCode = Number(host.storage.getItem('appVersionCode')) || 0;
    this.needsUpdate = isNewer(newestCode, host.storage.getItem('version') ?? '', current);
  }

  /** Puts an update in place whose files are all there. */
  startUpdate(onEnd: OnEnd): void {
    const end = (result: UpdateResult) => onEnd(result === 'Success', this.needsRestart);
    if (this.needsUpdate) void this.run(g.updateBaseDomain, (changes) => this.apply(changes)).then(end);
    else end('NotNeedUpdate');
  }

  /** Fetches the files of a new version while the player plays. A later visit to the lobby goes on where this one ends. */
  checkHotFixUpdate(): void {
    const current = this.getCurrentFlistJson();
    if (this.hasFetched || this.isFetching || !current) return;
    const server = this.nextServer();
    if (!isNewer(g.user.verCode, g.user.verName, current)) return;
    this.isFetching = true;
    void this.run(server, (changes) => this.fetchMissing(changes)).then((result) => {
      this.isFetching = false;
      this.hasFetched = result === 'SilentDownloadDone';
    });
  }

  private nextServer(): string {
    const servers = Array<string>(CONTENT_SERVER_TURNS).fill(`${asFolder(g.user.cdn)}update`);
    if (g.updateBaseDomain) servers.push(g.updateBaseDomain);
    return servers[this.turn++ % servers.length]!;
  }

  private async run(server: string, finish: (changes: Changes) => Promise<UpdateResult>): Promise<UpdateResult> {
    try {
      return await finish(await this.findChanges(asFolder(server) + g.packageConf.getHotFixUpdateDir()));
    } catch (end) {
      if (end instanceof UpdateEnd) return end.result;
      g.error('The update failed', end);
      return 'OtherError';
    }
  }

  private async findChanges(base: string): Promise<Changes> {
    makeFolders();
    const manifest = await this.fetchManifest(base);
    const current = this.getCurrentFlistJson();
    if (!current) throw new UpdateEnd('OtherError');
    if (g.packageAppVersionCode > Number(manifest.appVersion)) {
      this.needsUpdate = false;
      // Not under the player's feet; the next start gets there, too.
      if (!this.isFetching) this.returnToPackage();
      throw new UpdateEnd('NotNeedUpdate');
    }
    this.needsUpdate = compareVersion(manifest.version, current.version) > 0;
    if (!this.needsUpdate) {
      host.files!.remove(pending(MANIFEST));
      throw new UpdateEnd('NotNeedUpdate');
    }
    makeFolders(manifest.dirPaths);
    const { changed, removed } = difference(current, manifest);
    if (changed.length === 0) throw new UpdateEnd('OtherError');
    return { base, manifest, changed, removed, missing: await withoutCode(changed, pending) };
  }

  /** A manifest that was fetched before is as good as a new one, as long as the server still has the same. */
  private async fetchManifest(base: string): Promise<UpdateManifest> {
    await fetchFile(base, DIGEST, LIST_PATIENCE);
    const digest = host.files!.read(pending(DIGEST))?.trim() ?? '';
    if (!(await hasCode(pending(MANIFEST), digest))) {
      if (await hasCode(applied(MANIFEST), digest)) throw new UpdateEnd('NotNeedUpdate');
      await fetchFile(base, MANIFEST, LIST_PATIENCE);
    }
    await fetchFile(base, SIGNATURE, LIST_PATIENCE);
    const text = host.files!.read(pending(MANIFEST)) ?? '';
    const manifest = readManifest(text);
    if (manifest && staysInside(manifest) && (await isSigned(text, host.files!.read(pending(SIGNATURE)) ?? ''))) {
      return manifest;
    }
    host.files!.remove(pending(MANIFEST));
    throw new UpdateEnd('OtherError');
  }

  private async fetchMissing({ base, missing }: Changes): Promise<UpdateResult> {
    for (const { name, code } of missing) {
      await fetchFile(base, name, FILE_PATIENCE);
      if (await hasCode(pending(name), code)) continue;
      host.files!.remove(pending(name));
      return 'Md5Error';
    }
    return 'SilentDownloadDone';
  }

  private async apply({ manifest, changed, removed, missing }: Changes): Promise<UpdateResult> {
    if (missing.length > 0) return 'ToSilentDownload';
    if (!beginChange()) return 'OtherError';
    // Whatever comes of it, nobody goes on with files that are being exchanged.
    this.needsRestart = true;
    await inBatches(changed, MOVES_PER_FRAME, putInPlace);
    await inBatches(removed, MOVES_PER_FRAME, ({ name }) => host.files!.remove(applied(name)));
    const broken = await withoutCode(changed, applied);
    putInPlace({ name: MANIFEST });
    // A download given up long ago may have arrived since the signature was checked.
    const isSignedList = JSON.stringify(appliedManifest()) === JSON.stringify(manifest);
    if (broken.length > 0 || !isSignedList) {
      discardUpdate();
      return 'OtherError';
    }
    finishChange();
    removePending(manifest.dirPaths);
    return 'Success';
  }

  /** The installed app is newer than any update. */
  private returnToPackage(): void {
    this.needsRestart = appliedManifest() !== undefined;
    discardUpdate();
  }
}

interface Changes {
  base: string;
  manifest: UpdateManifest;
  changed: FileInfo[];
  removed: FileInfo[];
  /** Changed files that still have to be fetched. */
  missing: FileInfo[];
}

/** Whether the operator has something for this app that it doesn't have yet. */
function isNewer(appVersion: number, version: string, current: UpdateManifest): boolean {
  if (!(appVersion > 0) || !version || g.packageAppVersionCode > appVersion) return false;
  return compareVersion(version, current.version) > 0;
}

/** A download that takes too long counts as failed; if it still arrives, the next run finds it. */
function fetchFile(base: string, name: string, patience: number): Promise<void> {
  return new Promise((done, fail) => {
    const giveUp = () => fail(new UpdateEnd('NetworkError'));
    const watchdog = clock.after(patience, giveUp);
    host.files!.download(base + name, pending(name), (isThere) => {
      clock.clear(watchdog);
      if (isThere) done();
      else giveUp();
    });
  });
}

async function withoutCode(files: readonly FileInfo[], place: (name: string) => string): Promise<FileInfo[]> {
  const wrong: FileInfo[] = [];
  await inBatches(files, CHECKS_PER_FRAME, async (file) => {
    if (!(await hasCode(place(file.name), file.code))) wrong.push(file);
  });
  return wrong;
}

/** So much in each frame that the scene goes on moving. */
async function inBatches<T>(items: readonly T[], size: number, handle: (item: T) => unknown): Promise<void> {
  for (let start = 0; start < items.length; start += size) {
    await Promise.all(items.slice(start, start + size).map(handle));
    await new Promise<void>((nextFrame) => clock.after(FRAME, nextFrame));
  }
}

function asFolder(address: string): string {
  return address.endsWith('/') ? address : `${address}/`;
}
