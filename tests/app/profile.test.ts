/*
 * Checks the profile windows against the operator's accounts: renaming, changing the gender, and
 * showing the figures of oneself and of a stranger. The tests change something through the window,
 * let time pass and then compare the app's copy in g.user, the labels and the account. Slow,
 * failing and lost answers are set up on app.host, because an edit may then overlap with the next
 * one or be repeated.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { EditBox } from '../../src/engine';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';

/**
 * An amount of exp, not a level number: it is assigned to exp below.
 */
const LEVEL_6 = 5_000;

test('the own profile renames the player, and counts what he plays', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', { chips: 10_000_000 });
  // Plays the hand to its end, since waitForTurn turns false when no further turn comes. That one
  // hand is what the profile has to count.
  while (await waitForTurn(app)) await layTile(app);
  await app.appears('TotalAnim', 10);
  // Whatever window is open after the hand would otherwise lie over the seat that is tapped next.
  g.ui.window.removeAllWindow();
  const own = g.ludraLoginResponse!.player!;
  await app.tap(`seat${own.seatId}`);
  await app.appears('LudraAppProfileView');
  await app.run(0.5);
  // texts() is a list, so a label must read exactly '1'; a 1 inside a longer number does not
  // count.
  expect(app.texts()).toContain('1');

  const box = app.find('name_box').component(EditBox);
  const rename = async (name: string) => {
    box.type(name);
    box.submit();
    await app.run(0.5);
  };
  const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
  const before = account().name;
  // an invisible sign passes the app and not the operator
  await rename('Jo\u202Eko');
  await app.reads('Konten tidak boleh kosong');
  // The refused name must not stay on the label, although it had been typed and submitted.
  expect(app.text('player_card/label_name')).toBe(before);
  await rename('😀');
  expect(account().name).toBe(before);
  await rename('Joko');
  expect(account().name).toBe('Joko');
  expect(app.text('player_card/label_name')).toBe('Joko');
});

test('a profile that names neither chips nor level takes none away', async () => {
  const app = await startApp();
  // Starting with exp above zero makes a loss visible: a missing field read as 0 would change exp
  // and level.
  await toLobby(app, { player: { exp: LEVEL_6 } });
  const { chips, exp, level } = g.user;
  app.host.answer('users/info', { ret: 0, name: 'Joko' });
  g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid });
  await app.reads('Joko');
  expect(g.user).toMatchObject({ chips, exp, level });
});

test('on a slow line a new name stays when the gender is changed after it, and the last tap on that counts', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  // Longer than the 0.2 seconds that pass after the submit, so the gender is changed while the new
  // name is still on its way.
  app.host.latency = 400;
  g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid });
  await app.appears('pencil');
  await app.tap('pencil');
  const box = app.find('name_box').component(EditBox);
  expect(box.isFocused).toBe(true);
  box.type('Joko');
  box.submit();
  await app.run(0.2);
  await app.tap('btn_gender');
  const account = app.operator.world.accounts.byUid(g.user.uid)!;
  await app.until(() => account.gender === 'f');
  // The account stands at 'f' by now, so three taps go to 'm', 'f' and 'm'. The last one has to
  // win, however the answers arrive.
  for (let i = 0; i < 3; i++) await app.tap('btn_gender');
  await app.run(3);
  for (const { name, gender } of [account, g.user]) expect([name, gender]).toEqual(['Joko', 'm']);
  expect(app.text('player_card/label_name')).toBe('Joko');
});

test('a new name stands at once wherever the player does, also without a line, and on the seat he takes then', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const rename = async (name: string) => {
    await app.appears('pencil');
    await app.tap('pencil');
    app.find('name_box').component(EditBox).type(name);
    app.find('name_box').component(EditBox).submit();
    // The full path is needed because the ranking under the profile has a btn_close of its own.
    await app.tap('LudraAppProfileView/BaseWindow/content_node/window_bg/btn_close');
    await app.run(0.5);
  };
  g.ui.showWindow('RankView');
  await app.tap('own/RankItem/avatar');
  await rename('Joko');
  expect(app.text('own/RankItem/name')).toBe('Joko');
  expect(app.text('lobby_top_userinfo/label_name')).toBe('Joko');
  // From here on every edit fails with status 500, yet the name 'Jaka' has to appear in the
  // ranking and at the table.
  app.host.answer('users/edit', '', 500);
  await app.tap('own/RankItem/avatar');
  await rename('Jaka');
  expect(app.text('own/RankItem/name')).toBe('Jaka');
  g.ui.window.removeAllWindow();
  g.ludraTableInfo.playNow();
  await app.reads('Jaka', 20);
});

test('a change whose answer got lost is the same for the player and for everybody else', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid });
  await app.appears('btn_gender');
  // The operator carries out the change to 'f' and the app does not hear of it. The tap a second
  // later asks for 'm', and a late repetition of the first change must not undo that.
  app.host.loseAnswer('users/edit');
  await app.tap('btn_gender');
  await app.run(1);
  await app.tap('btn_gender');
  await app.run(5);
  expect([g.user.gender, app.operator.world.accounts.byUid(g.user.uid)!.gender]).toEqual(['m', 'm']);
  // This time no further tap follows, so the lost change itself has to stand on both sides.
  app.host.loseAnswer('users/edit');
  await app.tap('btn_gender');
  await app.run(5);
  expect([g.user.gender, app.operator.world.accounts.byUid(g.user.uid)!.gender]).toEqual(['f', 'f']);

  app.host.loseAnswer('users/edit');
  await app.tap('btn_gender');
  await app.run(1);
  // the next change is still on its way when the lost one would be repeated
  app.host.latency = 2000;
  await app.tap('btn_gender');
  await app.run(15);
  const edits = app.host.requests.filter(({ request }) => request.url.endsWith('users/edit'));
  // Each edit sent along the way must carry the current name, also those that were meant for the
  // gender alone.
  expect(edits.map(({ fields }) => fields.name)).toEqual(edits.map(() => g.user.name));
});

test("the single-page profile tells anybody's career and leads to the own things", async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  // The chips are shown shortened: 2,500,000,000 reads '2.5B', and the won hand of 2,000,000,000
  // noted below reads '2B'.
  const stranger = app.operator.world.accounts.createBot(2_500_000_000);
  stranger.exp = LEVEL_6;
  app.operator.world.accounts.noteHand(stranger.uid, { gameType: 'korrin', hasWon: true, won: 2_000_000_000 });
  g.ui.showWindow('ProfileView', { uid: stranger.uid });
  await app.reads('Tambah');
  expect(app.texts()).toEqual(expect.arrayContaining([stranger.name, `ID: ${stranger.uid}`, '2.5B', '2B']));
  await app.tap('btn_friend');
  await app.reads('Hapus teman');
  await app.tap('btn_Brankas');
  await app.appears('keypad');
  g.ui.window.removeAllWindow();
  await app.run(0.1);

  // Changed in the operator's account only, so the '9B' expected below can reach the app only
  // through the opened profile.
  app.operator.world.accounts.byUid(g.user.uid)!.chips = 9_000_000_000;
  g.ui.showWindow('ProfileView', { uid: g.user.uid });
  await app.run(0.5);
  // nobody is richer
  expect(app.texts()).toEqual(expect.arrayContaining([g.user.name, '9B', '1']));
  expect(app.visible('btn_friend')).toBe(false);
  await app.tap('btn_gender');
  await app.run(0.2);
  expect(app.operator.world.accounts.byUid(g.user.uid)!.gender).toBe('f');
  expect(g.user.gender).toBe('f');
});
