/*
 * Runs picture loading on a pretended Android phone: `online` holds what can be downloaded,
 * `fetched` records the downloads. `load` notes in `seen` whether a picture or a failure came
 * back, and `isBroken` makes reading a picture fail.
 */
import { beforeEach, expect, test } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { startCore } from '../../../tests/harness/startCore';
import { TestPhone } from '../../../tests/harness/TestPhone';
import { blankPictures, pictures } from '../../engine';
import { LoaderManager } from './LoaderManager';

const HEAD = 'https://content.test/head.jpg';
const TORN_HEAD = 'https://content.test/torn.jpg';
const FACEBOOK_HEAD = 'https://graph.facebook.test/7/picture';

let phone: TestPhone;
let loads: LoaderManager;
let isBroken: boolean;
let seen: string[];

beforeEach(() => {
  phone = new TestPhone('android');
  // Gives the host the phone's files, without which `loadPicture` would bypass the cache.
  Object.assign(startCore().host, phone.device);
  loads = new LoaderManager();
  seen = [];
  isBroken = false;
  phone.online.set('head.jpg', 'a head').set('torn.jpg', 'half a head').set('picture', 'another');
  pictures.use(
    () => undefined,
    (file) => (isBroken ? Promise.reject(new Error('no picture')) : blankPictures(file)),
  );
});

async function load(url: string): Promise<void> {
  loads.loadPicture(
    url,
    () => seen.push('picture'),
    false,
    () => seen.push('none'),
  );
  // The answer comes in later tasks, so the next load waits for it.
  for (let i = 0; i < 3; i++) await nextTask();
}

test('a picture is fetched once; Facebook shows new ones under old addresses', async () => {
  for (const url of [HEAD, HEAD, FACEBOOK_HEAD, FACEBOOK_HEAD]) await load(url);
  expect(seen).toEqual(Array(4).fill('picture'));
  // Four loads make three downloads: the second HEAD comes from its file, while an address
  // containing "facebook" skips that shortcut.
  expect(phone.fetched).toEqual([HEAD, FACEBOOK_HEAD, FACEBOOK_HEAD]);
});

test('a broken file is thrown away and fetched again', async () => {
  isBroken = true;
  await load(TORN_HEAD);
  // Were the unreadable file kept, the next load would find it and not download again.
  expect(phone.files.list('customHeadImage')).toEqual([]);
  isBroken = false;
  await load(TORN_HEAD);
  phone.online.clear();
  await load('https://content.test/missing.jpg');
  expect(seen).toEqual(['none', 'picture', 'none']);
});

test('who has gone hears nothing of a picture that still arrives', async () => {
  loads.cancel(loads.loadPicture(HEAD, () => seen.push('picture')));
  await load(HEAD);
  // Both loads ask for HEAD, so a single entry means that the cancelled one stayed silent.
  expect(seen).toEqual(['picture']);
});
