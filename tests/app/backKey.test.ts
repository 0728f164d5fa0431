/*
 * Presses the back key in a phone build and in a browser on a phone, and checks that one press
 * undoes one thing: an open window or panel goes first, then the table is left, and in the lobby
 * or at the sign-in the player is asked whether he wants to leave. TestPhone presses the key for
 * the phone build, app.host for the browser.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { director, display } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';

const asksToLeave = 'Apakah Anda yakin untuk keluar dari permainan';

test('in a phone build the back key leads out step by step, and the last one ends the app', async () => {
  // Built before the app, because startApp takes its device; its operator can be set only
  // afterwards, from the app that has been started.
  const phone = new TestPhone('android');
  const app = await startApp({ device: phone.device });
  phone.operator = app.operator;
  await app.appears('guest_button');
  phone.pressBack();
  await app.reads(asksToLeave);
  await app.run(1);
  // A second press takes the question back instead of agreeing to it, so a third has to bring it
  // up again.
  phone.pressBack();
  await app.until(() => !app.texts().includes(asksToLeave));
  phone.pressBack();
  await app.reads(asksToLeave);
  await app.tap(app.saying('Setuju'));
  expect(phone.calls.at(-1)).toBe('exitApplication');
});

test('a browser on a phone closes the top window first, then goes back from the table', async () => {
  const app = await startApp();
  await toTable(app, 'ludra');
  g.ui.showWindow('FadaView');
  await app.appears('FadaView');
  await app.run(1);
  app.host.pressBack();
  await app.until(() => !app.visible('FadaView'));
  // The first press is used up by the window, and the table stays.
  expect(director.sceneName).toBe('LudraGame');
  app.host.pressBack();
  await app.until(() => director.sceneName === 'Lobby', 60);
});

test('in the lobby the back key closes an open panel before it speaks of leaving', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.tap('btn_more');
  await app.appears('lobby_more_panel_bg');
  await app.run(1);
  app.host.pressBack();
  await app.goes('lobby_more_panel_bg');
  expect(app.visible('GuideFada')).toBe(false);
  app.host.pressBack();
  await app.appears('GuideFada');
});

test('the back key speaks also to who has turned his phone while the lobby’s bar was on its way', async () => {
  const app = await startApp({ query: 'edition=korrin' });
  await toLobby(app);
  await app.run(4);
  await app.tap('lobby_freechips_btn');
  // The turn follows the tap at once, so the lobby is rebuilt while its bar is still moving.
  display.follow(844, 340);
  await app.until(() => director.root.width === 1589);
  await app.run(3);
  app.host.pressBack();
  await app.appears('GuideFada');
});
