import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../tests/harness/startCore';
import { g } from '../core/context';
import { DataBeanEvent, LobbyBeanEvent, TableBeanEvent } from '../core/events';

let world: ReturnType<typeof startCore>;
let heard: string[];

beforeEach(() => {
  world = startCore();
  heard = [];
  g.isBackEnabled = true;
  g.eventCenter.on(LobbyBeanEvent.ON_KEY_BACK_PRESSED, () => heard.push('lobby'), heard);
  g.eventCenter.on(TableBeanEvent.ON_KEY_BACK_PRESSED, () => heard.push('table'), heard);
});

const press = () => g.eventCenter.emit(DataBeanEvent.ON_KEY_BACK_PRESSED);

test.each([
  ['Lobby', {}, ['lobby']],
  ['DiceHundred', {}, ['table']],
  ['Nowhere', {}, []],
  ['Lobby', { isRoulette: true }, []],
  ['Lobby', { isBackEnabled: false }, []],
  ['Lobby', { vindleNewGuideControl: {} }, []],
  ['Lobby', { isPraying1: true }, ['Sedang berdoa hadiah, tidak bisa kembali saat ini.']],
])('in %s with %o the back key is heard by %o', (scene, state, expected) => {
  Object.assign(g, { curScene: scene, ...state });
  press();
  expect([...heard, ...world.screen.tips]).toEqual(expected);
});

test('at the sign-in it asks before the game ends', () => {
  g.curScene = 'Login';
  press();
  world.screen.dialogs[0]!.callback!('cancel');
  expect(world.host.calls).toEqual([]);
  world.screen.dialogs[0]!.callback!('confirm');
  expect(world.host.calls).toEqual(['exit']);
});

test('an open window is closed before anybody else hears it', () => {
  world.screen.windows.push('MailView');
  press();
  expect([world.screen.windows, heard]).toEqual([[], []]);
});
