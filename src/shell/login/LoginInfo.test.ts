import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { addressOption } from '../../core/configuration/pageAddress';
import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { nobody } from '../../core/user/UserRecord';
import { StoredFiles } from '../../platform/phone/StoredFiles';
import { md5 } from '../../shared/CrytoUtil';
import { config, useConfig } from '../../shared/config';

let world: ReturnType<typeof startCore>;
let events: string[];

beforeEach(() => {
  world = startCore();
  events = [];
  g.eventCenter.on(LobbyBeanEvent.EVT_LOGIN_SUCCESS, () => events.push('in'), events);
  g.eventCenter.on(LobbyBeanEvent.EVT_LOGIN_FAILED, () => events.push('failed'), events);
});

const login = () => g.loginInfo.login({ loginType: 'device' });
const latest = () => world.host.requests.at(-1)!;

test('a guest is known by a key of his own browser', () => {
  login();
  const { key, random, sig, hashId } = latest().fields as Record<'key' | 'random' | 'sig' | 'hashId', string>;
  expect(sig).toBe(md5(config.hashKeys[Number(hashId)] + random + key));
  latest().reply({ ret: '0', uid: '12', exp: '230', chips: 5 });
  expect(g.user).toMatchObject({ uid: 12, chips: 5, level: 5, gameSvr: {}, redDot: { mail: { friend: 0 } } });
  expect(events).toEqual(['in']);
  const sent = world.host.requests.length;
  login();
  expect([events, world.host.requests.length]).toEqual([['in', 'in'], sent]);

  const storage = world.host.storage;
  world = startCore();
  login();
  expect(latest().fields['key']).not.toBe(key);
  Object.assign(world.host, { storage });
  latest().reply({ ret: 1 });
  world.clock.advance(800);
  expect(latest().fields['key']).toBe(key);
});

test.each([false, '', 0, null, [], {}])('%j is neither a seat at a table nor anybody’s settings', (nothing) => {
  login();
  latest().reply({ ret: 0, uid: 12, online: nothing, settingInfo: nothing });
  expect([g.user.online, g.user.settingInfo]).toEqual([undefined, undefined]);
});

test('a server that fails in any way is asked seven times, and the next sign-in starts afresh', () => {
  for (const round of [1, 2]) {
    g.stopTestPwd = true;
    login();
    for (let i = 0; i < 7; i++) {
      latest().reply('', i % 2 ? 500 : 0);
      world.clock.advance(800);
    }
    expect(world.host.requests).toHaveLength(7 * round);
    expect(events).toHaveLength(round);
  }
  const carriers = world.host.requests.filter(({ fields }) => fields['stopTest'] === '2');
  expect([carriers.length, world.screen.tips.length]).toEqual([2, 2]);
});

test.each([
  [{ ret: 10005, notice: 'Back at nine' }, 'Back at nine'],
  [{ ret: 10005 }, 'Silahkan cek pengaturan jaringan'],
  [{ ret: 10026 }, 'Akun anda sudah dikunci'],
  [{ ret: 10027 }, 'melebihi jumlah pembatasan'],
])('%o is explained once and leaves the player at the buttons', (reply, text) => {
  login();
  latest().reply(reply);
  world.clock.advance(10_000);
  expect(world.screen.dialogs.map(({ content }) => content)).toEqual([expect.stringContaining(text)]);
  expect([events, world.host.requests.length]).toEqual([['failed'], 1]);
});

test('a device that never names its key fails the sign-in instead of hanging it', () => {
  g.native.getMacFromSDBegin = () => {};
  login();
  world.clock.advance(5000);
  expect([events, world.host.requests]).toEqual([['failed'], []]);
});

test('a phone remembers its Facebook player until he signs out', () => {
  Object.assign(world.host, { system: 'android', files: new StoredFiles() });
  g.native.getPackageInstallKey = () => undefined;
  const fields = () => new URLSearchParams(latest().request.body as string);
  const loginWithFacebook = (accessToken?: string) => g.loginInfo.login({ loginType: 'fb', accessToken });

  g.loginInfo.writeCacheFbToken('token-1');
  loginWithFacebook('token-2');
  expect([fields().get('accessToken'), fields().get('fbid')]).toEqual(['token-2', null]);
  latest().reply({ ret: 0, uid: 3, loginType: 'fb', fbid: '900' });

  g.user = nobody();
  loginWithFacebook();
  expect([fields().get('accessToken'), fields().get('fbid')]).toEqual(['token-1', '900']);
  latest().reply({ ret: 0, uid: 3, loginType: 'fb' });

  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
  expect(g.loginInfo.canFbContinueLoginWhenFail()).toBe(false);
  loginWithFacebook();
  expect([fields().get('accessToken'), fields().get('fbid')]).toEqual(['', null]);
});

test.each([
  [false, 'users/login'],
  [true, 'index/simulateLogin'],
])('a player id in the page address counts only where the build allows it: %s', (uid, path) => {
  const released = config;
  useConfig({ ...config, addressOptions: { ...config.addressOptions, uid } });
  world.host.address = 'https://play.test/?uid=42';
  g.simulatLoginId = addressOption('uid');
  login();
  useConfig(released);
  expect(latest().request.url).toBe(`/api/${path}`);
});
