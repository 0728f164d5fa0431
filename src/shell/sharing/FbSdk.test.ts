import { beforeEach, expect, test } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import type { InstantUpdate, RewardedVideo } from '../../platform/instantGames';
import { FbSdk } from './FbSdk';

let world: ReturnType<typeof startCore>;
let sdk: FbSdk;
let log: string[];
let updates: InstantUpdate[];
/** How the runtime's next videos behave; without one there is none. */
let videos: RewardedVideo[];
let finish: () => void;

const video = (): RewardedVideo => ({
  loadAsync: async () => {},
  showAsync: () =>
    new Promise((seen) => {
      log.push('shown');
      finish = seen;
    }),
});

beforeEach(() => {
  world = startCore();
  [log, updates, videos] = [[], [], []];
  const instantGames = {
    getSupportedAPIs: () => ['getInterstitialAdAsync'],
    getRewardedVideoAsync: async () => videos.shift() ?? Promise.reject(new Error('none left')),
    context: { createAsync: async () => {} },
    updateAsync: async (update: InstantUpdate) => void updates.push(update),
  };
  Object.assign(world.host, { instantGames });
  Object.assign(g.ui, { showSceneLoading: () => log.push('cover') });
  sdk = new FbSdk();
});

const watch = () =>
  sdk.showRewardedVideoAd(
    () => log.push('rewarded'),
    (reason) => log.push(reason),
  );

test('a player who has to wait for a video still sees it and is rewarded once', async () => {
  videos = [video(), video()];
  watch();
  expect(log).toEqual(['cover', 'notReady']);
  await nextTask();
  watch();
  finish();
  await nextTask();
  expect(log).toEqual(['cover', 'notReady', 'cover', 'shown', 'rewarded']);
  watch();
  expect(log.slice(5)).toEqual(['cover', 'shown']);
});

test('a player who waits in vain is told so', async () => {
  watch();
  await nextTask();
  expect([world.screen.isLoading, world.screen.tips]).toEqual([false, ['Loading iklan gagal']]);
});

test('messages to other players carry a picture that is fetched once', async () => {
  g.user.messengerImgUrl = { invite: 'https://content.test/invite' };
  for (const playerId of ['1', '2']) {
    sdk.createAndUpdateAsync({ playerId, imgKey: 'invite', text: 'Ayo main!', cta: 'Play', template: 'play_turn' });
    await nextTask();
    if (playerId === '1') world.host.requests[0]!.reply('picture');
  }
  expect(world.host.requests).toHaveLength(1);
  expect(updates).toHaveLength(2);
  expect(updates[1]).toMatchObject({
    action: 'CUSTOM',
    image: 'picture',
    strategy: 'IMMEDIATE',
    notification: 'NO_PUSH',
  });
});
