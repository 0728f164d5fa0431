import { expect, test } from 'vitest';
import type { SoundOutput } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

test('every tap is heard, and once', async () => {
  const heard: string[] = [];
  const sounds: SoundOutput = {
    start(file, _, { isLooped }) {
      if (!isLooped) heard.push(file.replace(/^.*\/|\.\w+$/g, ''));
      return { setVolume() {}, stop() {} };
    },
  };
  const app = await startApp({ sounds });
  await toLobby(app);
  await app.run(2);
  const soundsOf = async (target: string) => {
    heard.length = 0;
    await app.tap(target);
    await app.run(1);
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
  expect(log).toEqual([true, false]);
});
