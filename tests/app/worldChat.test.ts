/*
 * Follows lines of the world chat from the server to the ticker and to the list in the panel.
 * Others speak through requests or pushes made straight at the operator, while the player writes
 * in the panel himself. His line is cut, or robbed of its answers, to see that no message is lost,
 * doubled or paid for twice.
 */
import { beforeEach, expect, test } from 'vitest';
import { signInForm } from '../../server/testing/startOperator';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { EditBox } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.run(2);
});

/** Another player buys himself a loudspeaker. */
function somebodySays(msg: string): number {
  // Goes to the server's request handler, past the client under test. The sign-in must come first,
  // as it yields the uid and loginKey for the second call.
  const post = (path: string, form: object) =>
    JSON.parse(String(app.operator.request({ method: 'POST', path: `/api/${path}`, form: { ...form } }).body));
  const { uid, loginKey } = post('users/login', signInForm('friend'));
  post('prop_shop/useSpeaker', { uid: String(uid), loginKey, msg });
  return uid;
}

const entries = () => app.find('messages/content').children.length;
const isOpen = () => app.visible('world/panel');

test('a line for everybody runs by once, stays as it was typed, and leads to who said it', async () => {
  // Contains tags, all of which must be drawn as plain text in the ticker and in the list.
  const line = '<color=red>Halo</c> <img src="x"/>';
  somebodySays(line);
  await app.appears('world/ticker');
  expect(app.text('ticker/mask/line/label')).toContain(line);
  await app.tap('btn_pull');
  expect(entries()).toBe(1);
  expect(app.texts()).toContain(line);
  await app.tap('name_badge');
  await app.appears('OtherProfileView');
  await app.goes('world/ticker', 20);
  // Waits on after the line has gone, to see that it doesn't start again.
  await app.run(5);
  await app.goes('world/ticker', 0);
});

test('the last twenty messages can be read; one that nobody wants played is only listed', async () => {
  const { pushes } = app.operator.world;
  for (let i = 1; i <= 23; i++) pushes.toAll(5, { speakerType: 0, name: 'Sistem', msg: `Kabar ${i}` });
  await app.run(0.2);
  expect(app.visible('world/ticker')).toBe(false);
  pushes.toAll(5, { speakerType: 0, name: 'Sistem', msg: 'Kabar terakhir', count: 2, source: 'exchange' });
  await app.tap('btn_pull');
  // 23 numbered messages and the last one make 24, of which the list keeps 20.
  expect(entries()).toBe(20);
  expect(app.texts()).toContain('Kabar terakhir');
  expect(app.texts()).toContain('Tukar');
});

test('an own line costs a loudspeaker; one that was lost stays to be sent again', async () => {
  somebodySays('Halo');
  await app.appears('world/ticker');
  await app.tap('btn_pull');
  await app.run(0.4);
  const box = app.find('world_input').component(EditBox);
  await app.tap('foot/btn_send');
  await app.reads('Isinya tidak boleh kosong');
  box.type('Salam dari Medan');
  // With the line cut nothing is said or paid: the text and the 3 loudspeakers stay. Once it is up
  // the same text goes out, and 2 remain.
  app.host.line = 'cut';
  await app.tap('foot/btn_send');
  await app.run(0.5);
  expect(box.text).toBe('Salam dari Medan');
  expect(app.text('speakers/red_dot')).toBe('3');
  app.host.line = 'up';
  await app.tap('foot/btn_send');
  await app.run(0.5);
  expect(box.text).toBe('');
  expect(app.text('speakers/red_dot')).toBe('2');
  expect(entries()).toBe(2);
  // said once, and counted once, though its answer came late
  app.host.losesAnswers = true;
  box.type('Halo semua');
  await app.tap('foot/btn_send');
  await app.run(4);
  app.host.restore();
  await app.tap('foot/btn_send');
  await app.run(3);
  // Two taps on send, but one line: 1 loudspeaker is left and not 0, and there are 3 entries, one
  // of the other player and two own.
  expect([box.text, app.text('speakers/red_dot'), entries()]).toEqual(['', '1', 3]);
});

test('the own turn puts the open panel away until it is over', async () => {
  somebodySays('Halo');
  await app.appears('world/ticker');
  await app.tap('btn_pull');
  await app.run(0.4);
  const turn = async (event: 'EVT_WORLD_SPEAK_CLOSE' | 'EVT_WORLD_SPEAK_OUT') => {
    g.eventCenter.emit(TableBeanEvent[event]);
    await app.run(0.4);
    return isOpen();
  };
  expect(await turn('EVT_WORLD_SPEAK_CLOSE')).toBe(false);
  expect(await turn('EVT_WORLD_SPEAK_OUT')).toBe(true);
  // Now the player closes the panel himself, so the end of the turn has nothing to bring back.
  await app.tap('panel/btn_close');
  await app.run(0.4);
  expect(await turn('EVT_WORLD_SPEAK_CLOSE')).toBe(false);
  expect(await turn('EVT_WORLD_SPEAK_OUT')).toBe(false);
});
