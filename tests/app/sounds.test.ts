/*
 * Listens to what the app would play by giving it a sound output that only records. The app calls
 * prepare for files to fetch, start for each sound, stop on what start returned, and rest when the
 * player looks away or comes back. Each test implements just the calls it needs and compares its
 * record after taps, changes of scene, a turned phone or a glance elsewhere.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { type GameKey, games } from '../../src/core/games';
import { display, type SoundOutput } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';

/**
 * Strips the folders and the ending after the last hyphen: 'sounds/pz_bgm-a1b2.mp3' becomes
 * 'pz_bgm'.
 */
const nameOf = (file: string) => file.replace(/^.*\/|-\w+\.mp3$/g, '');

test('every tap is heard, and once, whatever else has just sounded', async () => {
  const heard: string[] = [];
  const sounds: SoundOutput = {
    start(file, _, { isLooped }) {
      // Music is looped and would mix with the sounds of the taps, so it is left out.
      if (!isLooped) heard.push(nameOf(file));
      return { setVolume() {}, stop() {} };
    },
  };
  const app = await startApp({ sounds });
  await toLobby(app);
  await app.run(2);
  const soundsOf = async (target: string) => {
    // Another sound starts right before the tap and is struck from the record. A tap that was
    // silenced because something has just sounded would leave the list empty.
    g.audio.playSound('KORRIN_HUNDRED_BET_CHIP');
    heard.length = 0;
    await app.tap(target);
    await app.run(1);
    // The list is copied because the next call empties the shared one.
    return [...heard];
  };
  expect(await soundsOf('btn_more')).toEqual(['pz_button_click']);
  expect(await soundsOf('lobby_fada_btn')).toEqual(['pz_button_click']);
  expect(await soundsOf('btn_close')).toEqual(['pz_button_return']);
  expect(await soundsOf('lobby_entry2')).toHaveLength(1);
  expect(await soundsOf('tab_double')).toEqual(['pz_button_click']);
});

test('nothing is heard while the player looks at something else', async () => {
  const log: boolean[] = [];
  const sounds: SoundOutput = {
    start: () => ({ setVolume() {}, stop() {} }),
    rest: (isResting) => log.push(isResting),
  };
  const app = await startApp({ sounds });
  await app.lookAway(3);
  // One true and one false, in this order: a single rest for the whole absence and a single
  // return.
  expect(log).toEqual([true, false]);
});

test.each(Object.keys(games) as GameKey[])('what is heard at a table has been fetched before: %s', async (game) => {
  const fetched = new Set<string>();
  const late = new Set<string>();
  const sounds: SoundOutput = {
    prepare: (file) => fetched.add(file),
    start(file, _, { isLooped }) {
      // A sound that starts before prepare was called for its file is late. Looped ones are
      // exempt.
      if (!fetched.has(file) && !isLooped) late.add(nameOf(file));
      return { setVolume() {}, stop() {} };
    },
  };
  const app = await startApp({ sounds });
  await toTable(app, game);
  // Ninety seconds of play give the table time to make many of its sounds; only those that occur
  // are checked.
  await app.run(90);
  expect([...late]).toEqual([]);
});

test('the lobby’s music goes on when the phone is turned', async () => {
  const log: string[] = [];
  const sounds: SoundOutput = {
    start(file, _, { isLooped }) {
      if (isLooped) log.push(nameOf(file));
      return { setVolume() {}, stop: () => log.push('stop') };
    },
  };
  const app = await startApp({ sounds });
  await toLobby(app);
  await app.run(5);
  display.follow(1422, 640);
  await app.run(5);
  expect(display.width).toBe(1422);
  // The one entry shows that turning neither stopped the music nor started it a second time.
  expect(log).toEqual(['pz_bgm']);
  // Going to a table does stop the music, which proves that a stop during the turn would have been
  // recorded.
  g.ludraTableInfo.playNow();
  await app.until(() => log.length > 1);
  expect(log).toEqual(['pz_bgm', 'stop']);
});

test('what still sounds at a table doesn’t follow who leaves', async () => {
  const stopped: string[] = [];
  const sounds: SoundOutput = { start: (file) => ({ setVolume() {}, stop: () => stopped.push(nameOf(file)) }) };
  const app = await startApp({ sounds });
  await toTable(app, 'orvel');
  g.audio.playSound('ORVEL_WIN_BIG_TYPE');
  g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  await app.until(() => g.curScene === 'Lobby');
  expect(stopped).toContain('orvel_win_big_type');
});

test.each(['korrinHundred', 'diceHundred'] as const)('the clock of %s hurries on after a glance', async (game) => {
  // Counts the looped sounds that are running: up with each start, down with each stop. Sounds
  // that aren't looped leave it alone.
  let ticking = 0;
  const sounds: SoundOutput = {
    start(_file, _, { isLooped }) {
      if (isLooped) ticking++;
      return { setVolume() {}, stop: () => isLooped && ticking-- };
    },
  };
  const app = await startApp({ sounds });
  await toTable(app, game);
  await app.until(() => ticking > 0, 60);
  await app.lookAway(0.5);
  await app.run(0.3);
  // After the glance exactly one loop must run: 0 would mean that the clock fell silent, 2 that it
  // was started on top of the old one.
  expect(ticking).toBe(1);
  await app.run(6);
  expect(ticking).toBe(0);
});
