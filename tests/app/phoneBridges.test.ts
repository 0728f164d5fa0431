/*
 * Tests what the app says to the phone's native layer and how it takes the answers, without scenes
 * or an operator. startCore supplies the clock, host and screen, and startPhone puts the phone's
 * bridges into g. Most tests script an answer in phone.answers, call g.native, g.facebook or
 * g.logMgr, and look at the events, stored keys or requests that follow. Callbacks which the
 * native layer would make are called by hand.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { LogManager } from '../../src/core/files/LogManager';
import type { NativeIphone } from '../../src/core/native/NativeIphone';
import { decodeBase64, decryptFromBase64 } from '../../src/shared/CrytoUtil';
import { config } from '../../src/shared/config';
import { startPhone } from '../../src/start/startPhone';
import { startCore } from '../harness/startCore';
import { TestPhone } from '../harness/TestPhone';

const KEY_FILE = 'varnow_ludramarl_v1.data';
const ADDRESS = 'AC:DE:48:00:11:22';
const DAY = 86_400_000;

let phone: TestPhone;
let world: ReturnType<typeof startCore>;

function start(system: 'android' | 'ios'): void {
  phone = new TestPhone(system);
  restart();
}

/**
 * Builds the app's side anew while phone stays, with its storage, files and shared places. That
 * makes it a new start on the same phone.
 */
function restart(): void {
  world = startCore();
  // The host must have the phone's device before startPhone runs.
  Object.assign(world.host, phone.device);
  startPhone();
  g.logMgr = new LogManager();
  g.func.setPackageName();
  // A version code of 99 unless a test sets another afterwards.
  g.packageAppVersionCode = 99;
  Object.assign(g.user, { uid: 7, loginKey: 'secret', cdnUpload: 'https://upload.test/' });
}

/**
 * Asks for the guest's key and returns it. The answer comes as an event, so the clock is moved on
 * by a second, and exactly one answer is allowed. The listener is removed by its owner, the list
 * itself, so a second call in the same test counts only its own answer.
 */
function deviceKey(): string {
  const keys: string[] = [];
  g.eventCenter.on(DataBeanEvent.SD_MAC_GET, (key) => keys.push(key), keys);
  g.native.getMacFromSDBegin();
  world.clock.advance(1000);
  g.eventCenter.off(DataBeanEvent.SD_MAC_GET, keys);
  expect(keys).toHaveLength(1);
  return keys[0]!;
}

describe('an Android phone', () => {
  beforeEach(() => start('android'));

  test('the key in the edition’s file is the guest’s, and outlives an installation', () => {
    phone.shared.set(KEY_FILE, 'b2xkIGtleQ==');
    expect(deviceKey()).toBe('b2xkIGtleQ==');
    // Empties the app's storage as a new installation would, while the file in the shared place
    // remains.
    phone.storage.removeItem('guestKey');
    restart();
    expect(deviceKey()).toBe('b2xkIGtleQ==');
  });

  test('who has a key keeps it, and finds it again after a new installation', () => {
    phone.storage.setItem('guestKey', 'mine');
    expect(deviceKey()).toBe('mine');
    expect(phone.shared.get(KEY_FILE)).toBe('mine');
  });

  // These are words that can lie in the file instead of a key. An address is at hand but no
  // loginType, so no old account is derived from it and the key is 32 random-looking hex digits.
  test.each(['fail', 'cancel', ''])('the answer "%s" is no key: a new guest gets one, for good', (answer) => {
    phone.answers['getMacAddress'] = () => ADDRESS;
    phone.shared.set(KEY_FILE, answer);
    const key = deviceKey();
    expect(key).toMatch(/^[0-9a-f]{32}$/);
    expect(phone.shared.get(KEY_FILE)).toBe(key);
  });

  // The columns are the stored loginType, the phone's address, the app's version code and whether
  // the old account is found. loginType is kept as JSON, hence the inner quotes. An empty type
  // counts like "device", while "fb" does not. Android gives 02:00:00:00:00:00 to apps that may
  // not see the real address, so that value must not become everybody's account.
  test.each([
    ['"device"', ADDRESS, 99, true],
    ['"device"', ADDRESS, 1, true],
    ['""', ADDRESS, 99, true],
    ['"fb"', ADDRESS, 99, false],
    ['"device"', '02:00:00:00:00:00', 99, false],
    ['"device"', '', 99, false],
  ])(
    'an older version’s sign-in %s on the phone "%s" (app %i) has its account: %s',
    (loginType, address, code, has) => {
      phone.storage.setItem('loginType', loginType);
      phone.answers['getMacAddress'] = () => address;
      g.packageAppVersionCode = code;
      const key = deviceKey();
      // The old account's key is the address in lower case with "_varnow" behind it, as Base64,
      // encrypted with hash key 100.
      if (has) expect(decodeBase64(decryptFromBase64(key, config.hashKeys[100]!))).toBe('ac:de:48:00:11:22_varnow');
      else expect(key).toMatch(/^[0-9a-f]{32}$/);
      // With version code 1 the key is handed out but no file is written.
      expect(phone.shared.get(KEY_FILE)).toBe(code === 1 ? undefined : key);
      // Emptying the file forgets the key for good; asking again must not lead back to the same
      // account.
      g.native.writeToSD(KEY_FILE, '');
      expect(deviceKey()).not.toBe(key);
    },
  );

  // A time of 19 digits that doesn't end in zeros gives isRN 1. One with a digit fewer, or with
  // nine zeros at the end, gives 0, and an empty answer gives no key at all.
  test.each([
    ['1767225600123456789', 1],
    ['176722560012345678', 0],
    ['1767225600000000000', 0],
    ['', undefined],
  ])('installed at "%s"', (time, isRN) => {
    phone.answers['getPackageCodeLastModifyInNano'] = () => time;
    const install = g.native.getPackageInstallKey();
    expect(install?.isRN).toBe(isRN);
    if (install)
      expect(decodeBase64(decryptFromBase64(install.installKey, config.hashKeys[100]!))).toBe(`${time}_varnow`);
  });

  test('errors are kept for two days and sent when the operator wants them', () => {
    const sent: string[][] = [];
    // void keeps the new length of the list from being taken for the phone's answer.
    phone.answers['uploadFile'] = (...call) => void sent.push(call);
    g.logMgr.errWriteFile('old');
    const then = world.clock.now();
    world.clock.advance(DAY);
    // Two errors written at the same moment end up in one file, as "one, two" at the end shows.
    g.logMgr.errWriteFile('one, ');
    g.logMgr.errWriteFile('two');

    g.user.debugLogUploadTime = 999_999_999;
    g.logMgr.uploadErrLog();
    expect(sent).toEqual([]);
    // The wanted time is in seconds and the clock in milliseconds. Two files lie there by now, but
    // this time asks for one upload only.
    g.user.debugLogUploadTime = then / 1000 + 60;
    g.logMgr.uploadErrLog();
    expect(sent).toEqual([
      [
        'g.logMgr.onUploadErrLog',
        expect.stringMatching(/^\/phone\/Err\/\d\d-\d\d-\d\d-\d\d$/),
        'loginKey=secret&uid=7&type=ErrorLog',
        'https://upload.test/upload/clientDebugLog',
      ],
    ]);

    // "old" is now two days and a millisecond old and goes; the other file is a day younger and
    // stays.
    world.clock.advance(DAY + 1);
    g.logMgr.removeErrLog();
    expect(phone.files.list('Err').map((name) => phone.files.read(`Err/${name}`))).toEqual(['one, two']);
  });
});

describe('an iPhone', () => {
  beforeEach(() => start('ios'));

  test('the id that an older app left in the key chain still opens the same account, until it is forgotten', () => {
    phone.shared.set('OPEN_UDID_WITH_KEY_CHAIN', 'ABc1');
    const key = deviceKey();
    // Unlike the address of an Android phone, the id keeps its capitals.
    expect(decodeBase64(decryptFromBase64(key, config.hashKeys[100]!))).toBe('ABc1_varnow');
    g.native.writeToSD(g.packageConf.getMacFileName(), '');
    expect(deviceKey()).toMatch(/^[0-9a-f]{32}$/);
  });

  test('a new guest’s key lies in the key chain, where a new installation finds it', () => {
    const key = deviceKey();
    phone.storage.removeItem('guestKey');
    restart();
    expect(deviceKey()).toBe(key);
  });

  test('a layer that says "fail" has no id, and doesn’t make one guest of everybody', () => {
    // If the word were taken for an id, every phone that answers so would come to the same key.
    phone.answers['getKeyFromKeyChain::'] = () => 'fail';
    expect(deviceKey()).toMatch(/^[0-9a-f]{32}$/);
  });

  test('the store is asked for one thing at a time, and every answer makes room for the next', () => {
    const heard: unknown[] = [];
    g.eventCenter.on(DataBeanEvent.ON_IOS_BUY_SUCESS, (receipt) => heard.push(receipt), heard);
    g.eventCenter.on(DataBeanEvent.ON_IOS_BUY_FAIL, (reply) => heard.push(reply), heard);
    const bought: string[] = [];
    phone.answers['buyProduct:'] = (goodsId) => bought.push(goodsId!);
    g.native.buyProduct('chips1');
    g.native.buyProduct('chips2');
    // The second order is dropped, not queued, because the first has no answer yet.
    expect(bought).toEqual(['chips1']);
    (g.native as NativeIphone).onBuyProductCallback('{"resultCode":0,"info":"receipt"}');
    expect(heard).toEqual(['receipt']);
    // resultCode 0 without info is a failure too, since there is no receipt to hand on. Text that
    // isn't JSON, null and no answer at all are told as an empty reply. Each round buys again,
    // which works only if the answer before has cleared the way.
    for (const answer of ['{"resultCode":2}', '{"resultCode":0}', 'no JSON', 'null', undefined]) {
      g.native.buyProduct('chips3');
      (g.native as NativeIphone).onBuyProductCallback(answer);
    }
    expect(heard.slice(1)).toEqual([{ resultCode: 2 }, { resultCode: 0 }, {}, {}, {}]);
    expect(g.isBuyingProduct).toBe(false);
  });
});

test.each([
  ['android', KEY_FILE],
  ['ios', 'GUEST_KEY'],
] as const)('a guest on %s whose old key couldn’t be read at first is led back to his account', (system, place) => {
  start(system);
  phone.shared.set(place, 'old');
  // Both directions are blocked: the old key can't be read, and the new one made meanwhile can't
  // be written over it.
  const refusals = (['get', 'set'] as const).map((way) => vi.spyOn(phone.shared, way).mockReturnValue(undefined));
  expect(deviceKey()).toMatch(/^[0-9a-f]{32}$/);
  for (const refusal of refusals) refusal.mockRestore();
  // Once the place can be read, its key wins over the one the guest was given in between.
  expect([deviceKey(), phone.shared.get(place)]).toEqual(['old', 'old']);
});

test.each([
  ['android', 'success', 'Berbagi sukses', 1],
  ['android', 'failed', 'Berbagi gagal', 0],
  ['ios', 'success', 'Berbagi sukses', 0],
  ['ios', 'cancel', 'Berbagi gagal', 0],
] as const)('a post on %s that ends with "%s"', (system, answer, tip, reports) => {
  start(system);
  // The two systems name the call differently and take different things: Android a JSON text with
  // a link in it, iOS the bare link.
  const name = system === 'ios' ? 'shareFeed:' : 'shareFeed';
  let shared = '';
  phone.answers[name] = (feed) => {
    shared = feed!;
  };
  g.facebook!.shareFeed('https://play.test/');
  expect(system === 'ios' ? shared : JSON.parse(shared).link).toBe('https://play.test/');
  (g.facebook as unknown as { shareFeedFromNative(text: string): void }).shareFeedFromNative(answer);
  expect(world.screen.tips).toEqual([tip]);
  // Only a success on Android is reported to the server, once; with 0 reports the expected list is
  // empty.
  expect(world.host.requests.map(({ request }) => request.url)).toEqual(Array(reports).fill('/api/share/share'));
});

test.each([
  ['EAAB1234567890', true],
  ['123456789', false],
  ['cancel', false],
])('Facebook answers a sign-in with "%s"', (token, isSignedIn) => {
  start('android');
  const logged: unknown[] = [];
  g.log = (...what) => logged.push(...what);
  phone.answers['login'] = () => {};
  const answers: unknown[] = [];
  g.facebook!.login((...answer) => answers.push(answer), {});
  // The layer uses one callback for tokens and for refusals, so the app has to tell them apart by
  // the text. The text is passed on in either case.
  (g.facebook as unknown as { loginSuccessFromNative(text: string): void }).loginSuccessFromNative(token);
  expect(answers).toEqual([[isSignedIn, token]]);
  // A real token opens the player's account and must not show up in the log.
  if (isSignedIn) expect(logged.join()).not.toContain(token);
});
