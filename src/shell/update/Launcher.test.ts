// Loaded beforehand: the clock of these tests doesn't wait for code.
import '@noble/curves/ed25519.js';
import { beforeEach, expect, test } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { startCore } from '../../../tests/harness/startCore';
import { manifestFiles, newPrivateKey, publicHalf } from '../../../tools/update/manifestFiles';
import { g } from '../../core/context';
import { host } from '../../platform/host';
import { type Shelf, StoredFiles } from '../../platform/phone/StoredFiles';
import { md5 } from '../../shared/CrytoUtil';
import { config, useConfig } from '../../shared/config';
import { Launcher } from './Launcher';
import type { UpdateManifest } from './manifest';

type Files = Record<string, string>;

const OLD: Files = { 'code/app.js': 'app 1', 'code/table.js': 'table 1', 'art/card.png': 'card', 'art/old.png': 'old' };
const NEW: Files = { 'code/app.js': 'app 2', 'code/table.js': 'table 2', 'art/card.png': 'card', 'art/new.png': 'new' };
const FOLDER = 'android_ludra_halvick/';

const key = newPrivateKey();
const released = { ...config, updatePublicKey: publicHalf(key) };

let world: ReturnType<typeof startCore>;
let disk: Map<string, string>;
/** What the servers hold by address; the content server's files are the update server's, too. */
let online: Files;
let fetched: string[];

beforeEach(() => {
  useConfig(released);
  disk = new Map();
  fetched = [];
  publish(NEW, '1.0.1');
});

function manifestOf(files: Files, version: string, change: Partial<UpdateManifest> = {}): UpdateManifest {
  const fileInfoList = Object.entries(files).map(([name, content]) => ({ name, code: md5(content) }));
  return { appVersion: 99, version, dirPaths: ['code', 'art'], fileInfoList, ...change };
}

function publish(files: Files, version: string, change: Partial<UpdateManifest> = {}, signedWith = key): void {
  online = { ...files, ...manifestFiles(manifestOf(files, version, change), signedWith) };
}

/** The app starts on the phone, as after the last sign-in, which told of the newest version. */
function startPhone(shelf: Shelf = disk): Launcher {
  world = startCore();
  const packaged = { ...OLD, 'flist.json': JSON.stringify(manifestOf(OLD, '1.0.0')) };
  const fetch = async (url: string) => {
    const name = url.slice(url.indexOf(FOLDER) + FOLDER.length);
    fetched.push(name);
    return name in online ? new TextEncoder().encode(online[name]) : undefined;
  };
  Object.assign(world.host, { system: 'android', files: new StoredFiles(shelf, { packaged, fetch }) });
  world.host.storage.setItem('appVersionCode', '99');
  world.host.storage.setItem('version', '1.0.1');
  Object.assign(g.user, { verCode: 99, verName: '1.0.1', cdn: 'https://content.test/' });
  g.packageAppVersionCode = 99;
  const launcher = new Launcher();
  launcher.init();
  return launcher;
}

async function pass(until = () => false): Promise<void> {
  for (let turns = 0; turns < 60 && !until(); turns++) {
    await nextTask();
    world.clock.advance(16);
  }
}

/** A visit to the lobby that lasts long enough. */
async function visitLobby(launcher: Launcher): Promise<void> {
  launcher.checkHotFixUpdate();
  await pass();
}

type End = { isUpdated: boolean; needsRestart: boolean } | undefined;

async function updateAtStart(shelf: Shelf = disk, installed = 99): Promise<End> {
  const launcher = startPhone(shelf);
  g.packageAppVersionCode = installed;
  launcher.checkNeedUpdate();
  let end: End;
  launcher.startUpdate((isUpdated, needsRestart) => {
    end = { isUpdated, needsRestart };
  });
  await pass(() => end !== undefined);
  return end;
}

/** What the phone would run if it started now. */
function filesInUse(): Files {
  const files = new StoredFiles(disk);
  const find = (name: string) => (files.exists('update.unfinished') ? undefined : files.read(`update/${name}`));
  const manifest = JSON.parse(find('flist.json') ?? JSON.stringify(manifestOf(OLD, '1.0.0'))) as UpdateManifest;
  return Object.fromEntries(manifest.fileInfoList.map(({ name }) => [name, find(name) ?? OLD[name] ?? 'missing']));
}

test('what was fetched in the lobby is put in place at the next start', async () => {
  expect(await updateAtStart()).toEqual({ isUpdated: false, needsRestart: false });
  await visitLobby(startPhone());
  expect(filesInUse()).toEqual(OLD);
  expect(fetched.filter((name) => name in NEW).sort()).toEqual(['art/new.png', 'code/app.js', 'code/table.js']);
  expect(await updateAtStart()).toEqual({ isUpdated: true, needsRestart: true });
  expect(filesInUse()).toEqual(NEW);
  expect(startPhone().getCurrentFlistJson()?.version).toBe('1.0.1');
  expect(await updateAtStart()).toEqual({ isUpdated: false, needsRestart: false });
});

test('nothing stays on the phone of a version that was overtaken before it came into force', async () => {
  publish({ ...NEW, 'art/old-name.png': 'new' }, '1.0.1');
  await visitLobby(startPhone());
  publish(NEW, '1.0.2');
  await visitLobby(startPhone());
  await updateAtStart();
  const own = ['art/new.png', 'code/app.js', 'code/table.js', 'flist.json'].map((name) => `update/${name}`);
  expect([...disk.keys()].sort()).toEqual(own);
});

/** The phone is switched off after so many changes of its disk. */
class DyingDisk implements Shelf {
  constructor(private stepsLeft: number) {}

  get isDead(): boolean {
    return this.stepsLeft < 0;
  }

  get(path: string): string | undefined {
    return disk.get(path);
  }

  keys(): Iterable<string> {
    return disk.keys();
  }

  set(path: string, content: string): void {
    if (--this.stepsLeft >= 0) disk.set(path, content);
  }

  delete(path: string): void {
    if (disk.has(path) && --this.stepsLeft >= 0) disk.delete(path);
  }
}

test.each([
  ['while it updates', 99, ['app 1', 'app 2']],
  ['while a newer app throws the update away', 100, ['app 2', 'app 1']],
])('a phone that dies %s, after any step, runs one version or the other', async (_, installed, versions) => {
  await visitLobby(startPhone());
  if (installed === 100) await updateAtStart();
  const ready = new Map(disk);
  const seen = new Set<string>();
  for (let steps = 0, survived = false; !survived; steps++) {
    disk = new Map(ready);
    const dying = new DyingDisk(steps);
    await updateAtStart(dying, installed);
    survived = !dying.isDead;
    const broken = new Map(disk);
    // It may die again while it clears up.
    for (let again = 0, recovered = false; !recovered; again++) {
      disk = new Map(broken);
      const weak = new DyingDisk(again);
      startPhone(weak);
      recovered = !weak.isDead;
      expect([OLD, NEW], `${steps} steps, then ${again}`).toContainEqual(filesInUse());
    }
    seen.add(filesInUse()['code/app.js']!);
  }
  expect([...seen]).toEqual(versions);
});

test.each<[string, () => void]>([
  ['signed by somebody else', () => publish(NEW, '1.0.1', {}, newPrivateKey())],
  [
    'changed after signing',
    () => Object.assign(online, { 'flist.json': online['flist.json']!.replace('art/', 'Art/') }),
  ],
  ['without a signature', () => delete online['flist.sig']],
  ['for a build that trusts nobody', () => useConfig({ ...released, updatePublicKey: '' })],
  ['with a file above the folder', () => publish({ ...NEW, '../cache/logCache': 'x' }, '1.0.1')],
  ['with a file from the root', () => publish({ ...NEW, '/etc/hosts': 'x' }, '1.0.1')],
  ['with a drive in a path', () => publish({ ...NEW, 'c:\\app.js': 'x' }, '1.0.1')],
  ['with a folder elsewhere', () => publish(NEW, '1.0.1', { dirPaths: ['code/../../x'] })],
])('nothing is taken from a list %s', async (_, spoil) => {
  spoil();
  await visitLobby(startPhone());
  expect(fetched.filter((name) => !name.startsWith('flist.'))).toEqual([]);
  expect(await updateAtStart()).toEqual({ isUpdated: false, needsRestart: false });
  expect(filesInUse()).toEqual(OLD);
});

test('a list that arrives after the signed one was read never comes into force', async () => {
  await visitLobby(startPhone());
  const late: Shelf = {
    get: (path) => disk.get(path),
    keys: () => disk.keys(),
    delete: (path) => disk.delete(path),
    set(path, content) {
      disk.set(path, content);
      if (path !== 'update/code/app.js') return;
      new StoredFiles(disk).write('update/flist.json.update', JSON.stringify(manifestOf({}, '1.0.1')));
    },
  };
  expect(await updateAtStart(late)).toEqual({ isUpdated: false, needsRestart: true });
  expect(filesInUse()).toEqual(OLD);
});

test('a broken file is fetched again, the good ones are not', async () => {
  const launcher = startPhone();
  online['code/table.js'] = 'cut sho';
  await visitLobby(launcher);
  expect(await updateAtStart()).toEqual({ isUpdated: false, needsRestart: false });
  online['code/table.js'] = NEW['code/table.js']!;
  fetched = [];
  await visitLobby(launcher);
  expect(fetched).toEqual(['flist.md5', 'flist.sig', 'code/table.js', 'art/new.png']);
  await visitLobby(launcher);
  expect(fetched).toHaveLength(4);
});

test('a newer app from the store leaves old updates behind', async () => {
  await visitLobby(startPhone());
  await updateAtStart();
  const launcher = startPhone();
  g.packageAppVersionCode = 100;
  launcher.checkNeedUpdate();
  expect([launcher.getNeedUpdate(), launcher.getNeedRestartApp()]).toEqual([false, true]);
  expect(filesInUse()).toEqual(OLD);
});

test('a server that never answers holds nobody up for long', async () => {
  const launcher = startPhone();
  Object.assign(host.files!, { download: () => {} });
  launcher.checkNeedUpdate();
  const ends: boolean[] = [];
  launcher.startUpdate((isUpdated) => ends.push(isUpdated));
  await nextTask();
  world.clock.advance(12_000);
  await nextTask();
  expect(ends).toEqual([false]);
});
