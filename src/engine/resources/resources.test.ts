/*
 * Drives the shared `loader`, `pictures` and `sounds` through their public calls, with providers,
 * a picture loader and a sound output that the tests supply. The loading tests let promises run
 * with `nextTask` and then look at what has arrived. The sound tests compare a log of what reached
 * the output, in order.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { openScene, run } from '../../../tests/harness/scene';
import {
  blankPictures,
  joint,
  loader,
  Node,
  type Prefab,
  pictures,
  Skeleton,
  type SoundOutput,
  Sprite,
  skeleton,
  sounds,
} from '..';

describe('loading', () => {
  const answers: [string, boolean][] = [];
  // Hands back what `loader.load` returns, so that a request can be cancelled.
  const ask = (path: string) =>
    loader.load('prefab', path, (prefab: Prefab | undefined) => answers.push([path, prefab !== undefined]));

  beforeEach(() => {
    answers.length = 0;
    vi.spyOn(console, 'error').mockImplementation(() => {});
  });

  test('always answers, unless it is cancelled', async () => {
    loader.provide('prefab', { broken: () => Promise.reject(new Error('offline')) });
    ask('broken');
    ask('missing');
    // This second request for `broken` is dropped before its answer comes; otherwise the list
    // would hold `broken` twice.
    loader.cancel(ask('broken'));
    await nextTask();
    // Sorted, so that it does not matter which of the two answers came first.
    expect(answers.sort()).toEqual([
      ['broken', false],
      ['missing', false],
    ]);
    expect(loader.isBusy).toBe(false);
  });

  test('a head whose server never answers holds up nothing that waits for a free line', () => {
    // Given a file loader, `pictures` calls it for remote pictures too instead of going to the
    // web; this one's promise stays open.
    pictures.use(
      () => undefined,
      () => new Promise(() => {}),
    );
    const head = loader.loadRemotePicture('https://content.test/head.jpg', () => {});
    expect(loader.isBusy).toBe(false);
    loader.cancel(head);
  });

  test('a failed load may be tried again', async () => {
    let isOnline = false;
    const open = () =>
      isOnline ? Promise.resolve({ default: { create: () => new Node() } }) : Promise.reject(new Error('offline'));
    // Provided once, the function reads `isOnline` at each call, so the second answer shows that
    // the failure was not kept.
    loader.provide('prefab', { late: open });
    ask('late');
    await nextTask();
    isOnline = true;
    ask('late');
    await nextTask();
    expect(answers).toEqual([
      ['late', false],
      ['late', true],
    ]);
  });

  test('a figure and its picture that got lost on the way come later, by themselves', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    // Rejects the first call and passes later ones on; the skeleton and the picture file each get
    // their own.
    const lostOnce = <T>(fetch: () => Promise<T>) => {
      let isLost = true;
      return () => {
        const answer = isLost ? Promise.reject(new Error('offline')) : fetch();
        isLost = false;
        return answer;
      };
    };
    const frame = { file: 'stall.png', x: 0, y: 0, w: 8, h: 8, width: 8, height: 8 };
    const loadFile = lostOnce(() => blankPictures('stall.png'));
    pictures.use(() => frame, loadFile);
    const stall = skeleton([joint('roof', { picture: 'stall/roof' })], {});
    loader.provide('skeleton', { stall: lostOnce(async () => ({ default: stall })) });
    const node = openScene().addChild(new Node({ components: [new Skeleton('stall')] }));
    const roof = () => node.getChild('roof')?.component(Sprite);
    const seen: unknown[] = [];
    for (let looks = 0; looks < 3; looks++) {
      await nextTask();
      // Undefined while the figure has no roof, false when the roof is there without its picture,
      // true with it. The three looks meet these in turn, since each load fails once and `run(6)`
      // gives time for another try.
      seen.push(roof() && roof()!.shown !== undefined);
      run(6);
    }
    expect(seen).toEqual([undefined, false, true]);
  });

  test.each(['javascript:alert(1)', 'data:image/png;base64,AAAA', 'file:///etc/passwd', ''])(
    'a picture from "%s" is none',
    async (url) => {
      const loaded = await new Promise((answer) => loader.loadRemotePicture(url, answer));
      expect(loaded).toBeUndefined();
    },
  );
});

describe('sound', () => {
  let log: string[];
  let end: (() => void) | undefined;
  const output: SoundOutput = {
    start(file, _, { isLooped }, ended) {
      log.push(`play ${file}${isLooped ? ' round and round' : ''}`);
      // Kept so that a test can let the latest sound come to its natural end.
      end = ended;
      return { setVolume: (volume) => log.push(`${file} ${volume}`), stop: () => log.push(`stop ${file}`) };
    },
  };

  beforeEach(() => {
    log = [];
    // `use` also forgets when each key last started, so a `tap` from the test before cannot make
    // this test's `tap` count as a repeat within 25 ms.
    sounds.use({ tap: ['tap.mp3', 0.1], evening: ['evening.mp3', 60, 1], party: ['party.mp3', 60, 1] }, '', output);
  });

  test('there is one piece of music at a time, with a volume of its own', () => {
    sounds.playMusic('evening');
    const party = sounds.playMusic('party');
    sounds.setVolume(party, 0.3);
    sounds.play('tap');
    sounds.stopMusic();
    // By now no music is set, so this adds no line to the log.
    sounds.stopMusic();
    expect(log).toEqual([
      'play evening.mp3 round and round',
      'stop evening.mp3',
      'play party.mp3 round and round',
      'party.mp3 0.3',
      'play tap.mp3',
      'stop party.mp3',
    ]);
  });

  test('ids that are gone, and sounds that never were, are ignored', () => {
    const tap = sounds.play('tap');
    // Ending removes the voice from `sounds`, so the stop and the volume that follow find nothing
    // under this id and the output hears of neither.
    end?.();
    sounds.stop(tap);
    sounds.setVolume(tap, 1);
    sounds.stop(sounds.play('nothing'));
    expect(log).toEqual(['play tap.mp3']);
  });
});
