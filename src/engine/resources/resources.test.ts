import { beforeEach, describe, expect, test, vi } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { loader, type Prefab, type SoundOutput, sounds } from '..';

describe('loading', () => {
  const answers: [string, boolean][] = [];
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
    loader.cancel(ask('broken'));
    await nextTask();
    expect(answers.sort()).toEqual([
      ['broken', false],
      ['missing', false],
    ]);
    expect(loader.isBusy).toBe(false);
  });

  test('a failed load may be tried again', async () => {
    let isOnline = false;
    const open = () =>
      isOnline ? Promise.resolve({ default: { create: () => ({}) } }) : Promise.reject(new Error('offline'));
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
      end = ended;
      return { setVolume: (volume) => log.push(`${file} ${volume}`), stop: () => log.push(`stop ${file}`) };
    },
  };

  beforeEach(() => {
    log = [];
    sounds.use({ tap: ['tap.mp3', 0.1], evening: ['evening.mp3', 60, 1], party: ['party.mp3', 60, 1] }, '', output);
  });

  test('there is one piece of music at a time, with a volume of its own', () => {
    sounds.playMusic('evening');
    const party = sounds.playMusic('party');
    sounds.setVolume(party, 0.3);
    sounds.play('tap');
    sounds.stopMusic();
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
    end?.();
    sounds.stop(tap);
    sounds.setVolume(tap, 1);
    sounds.stop(sounds.play('nothing'));
    expect(log).toEqual(['play tap.mp3']);
  });
});
