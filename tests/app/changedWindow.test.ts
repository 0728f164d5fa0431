/*
 * Turns the phone at awkward moments and checks that the app is rebuilt for the new size without
 * losing what the player has done. display.follow announces a size, but the app takes it over only
 * when neither his turn nor an open window is in the way. Tests therefore wait for the new size of
 * director.root, mostly a width of 1589, before they look further. Nodes of a scene have to be
 * found again after that, because the old scene is destroyed.
 */
import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { type GameKey, games } from '../../src/core/games';
import { Button, director, display, EditBox, Sprite } from '../../src/engine';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { allOf, isShown } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

/** Address bars included. */
const UPRIGHT = [390, 664] as const;
const LYING = [844, 340] as const;
const QUIET = { chips: 100_000_000 };

/** Every button on the screen, with its place. */
function buttons(): string[] {
  // Hidden buttons are left out and places are rounded, so two screens can be compared as lists of
  // text.
  const shown = allOf(director.root, Button).filter(({ node }) => isShown(node));
  return shown.map(({ node }) => {
    const { x, y } = node.toWorld();
    return `${node.name} ${Math.round(x)} ${Math.round(y)}`;
  });
}

const places: Record<string, (app: World) => Promise<void>> = {
  'the sign-in screen': async () => {},
  'the lobby': (app) => toLobby(app, QUIET),
  'the rooms': async (app) => {
    await toLobby(app, QUIET);
    await app.run(3);
    await app.tap('lobby_entry2');
    await app.appears('table_list_node');
  },
};

it.each(Object.entries(places))('%s stands after a turn of the phone as if it had been opened so', async (_, go) => {
  const open = async ([width, height]: readonly [number, number]) => {
    const app = await startApp({ width, height });
    await go(app);
    await app.run(4);
    return app;
  };
  const app = await open(UPRIGHT);
  display.follow(...LYING);
  await app.run(4);
  // Read before the second app is opened, because buttons looks at the global director, which
  // shows the newer app from then on.
  const turned = buttons();
  await open(LYING);
  expect(turned).toEqual(buttons());
});

it.each(Object.keys(games) as GameKey[])('at %s the hand goes on in a table of the new size', async (game) => {
  const app = await startApp();
  await toTable(app, game, QUIET);
  await app.run(6);
  // The table's own scene, held to see that it is destroyed although the scene's name stays the
  // same.
  const scene = director.root.children.find(({ persistent }) => !persistent);
  display.follow(...LYING);
  // not on his own turn
  await app.until(() => director.root.width === 1589, 30);
  expect([scene!.isValid, director.sceneName]).toEqual([false, games[game].scene]);
  await app.until(() => g.isSelfSit === true);
});

it('what was said and wished at a table outlasts a turn of the phone', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', QUIET);
  await waitForTurn(app);
  await layTile(app);
  await app.tap('room_menu_btn');
  await app.tap('btn_return');
  await app.tap(app.saying(g.lang.getContent('table.returnCheckTips')));
  // Whatever the menu has left open would hold the new size back.
  g.ui.window.removeAllWindow();
  g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid: g.user.uid, message: 'Halo' });
  display.follow(...LYING);
  await app.until(() => director.root.width === 1589, 30);
  // The line said before the turn is still listed, and the wish to return, also made before it,
  // later brings him to the lobby.
  expect(app.find('record/lines').children).toHaveLength(1);
  await app.until(() => director.sceneName === 'Lobby', 90);
});

it('a line half written outlasts a turn of the phone', async () => {
  const app = await startApp();
  await toTable(app, 'korrinHundred', QUIET);
  const openChat = async () => {
    await app.tap('room_chat_btn');
    return app.find('ChatPanel/editBox').component(EditBox);
  };
  (await openChat()).text = 'Semoga';
  // Closes the panel with the line unsent, so that no open panel holds back the new size.
  g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
  display.follow(...LYING);
  await app.until(() => director.root.width === 1589, 30);
  expect((await openChat()).text).toBe('Semoga');
});

it('the slot machine bets the same after a turn of the phone', async () => {
  const app = await startApp();
  await toTable(app, 'orvel', QUIET);
  await app.tap('slot_push');
  await app.tap('slot_large_btn');
  g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT_FOLD);
  display.follow(...LYING);
  await app.until(() => director.root.width === 1589, 30);
  // Which bet is chosen can be read from the picture on its button.
  expect(app.find('slot_large_btn').component(Sprite).picturePath).toBe('slot/bet-on');
});

it('a hand’s end is shown to who turns his phone meanwhile', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', QUIET);
  // Lays tiles until no further turn comes, so the phone is turned after the last tile and before
  // the end of the hand is shown.
  while (await waitForTurn(app)) await layTile(app);
  display.follow(...LYING);
  await app.appears('TotalAnim', 10);
  g.ui.window.removeAllWindow();
  await app.until(() => director.root.width === 1589, 30);
});

it('the lobby doesn’t open again what was put away', async () => {
  const app = await startApp();
  await app.signIn();
  await app.appears('NovicePack');
  display.follow(...LYING);
  // The size changes while the lobby is still bringing up its windows. Both are put away by hand,
  // and the rebuilt lobby must not bring either back.
  g.ui.window.top!.destroy();
  await app.appears('SignInView');
  g.ui.window.top!.destroy();
  await app.run(6);
  expect([director.root.width, g.ui.window.top]).toEqual([1589, undefined]);
  await app.tap('lobby_entry2');
});

it('a notice that has gone stays out of sight in a taller window', async () => {
  const app = await startApp();
  await toLobby(app, QUIET);
  g.ui.showTopTip('Kabar');
  await app.appears('TopTip/content');
  // Long enough for the notice to leave by itself. A place just outside the old edge could lie
  // inside a taller window.
  await app.run(5);
  display.follow(1024, 768);
  await app.until(() => director.root.height === 720);
  expect(app.visible('TopTip/content')).toBe(false);
});

it('waits for open windows, and goes on with what is said to everybody', async () => {
  const app = await startApp();
  await toLobby(app, QUIET);
  await app.run(4);
  const say = () => app.operator.world.pushes.toAll(5, { speakerType: 0, name: 'Sistem', msg: 'Kabar', count: 1 });
  say();
  app.find('world_input').component(EditBox).text = 'Semoga';
  g.ui.showWindow('SettingView');
  await app.appears('SettingView');
  display.follow(...LYING);
  await app.run(2);
  // The old width stays for as long as SettingView is open, although the new size was announced
  // before.
  expect([app.visible('SettingView'), director.root.width]).toEqual([true, 960]);
  g.ui.window.removeAllWindow();
  await app.run(4);
  expect(director.root.width).toBe(1589);
  // still the first
  expect(app.visible('ticker/mask/line/label')).toBe(true);
  // With the message from before the turn this makes two lines; a lobby that had forgotten the
  // first would list one.
  say();
  await app.run(0.1);
  await app.tap('btn_pull');
  expect(app.find('messages/content').children).toHaveLength(2);
  expect(app.find('world_input').component(EditBox).text).toBe('Semoga');
});
