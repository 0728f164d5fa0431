/*
 * Opens the help window for an edition and a scene, and checks the tabs it lists, the words it
 * shows and how its pages load. openHelp starts the app, sets g.curScene by hand instead of
 * entering the scene, and waits until the right-hand list has content. Each test then reads or
 * taps the two lists of the World it returns.
 */
import { expect, it, vi } from 'vitest';
import { g } from '../../src/core/context';
import type { SceneName } from '../../src/core/games';
import { Label, loader } from '../../src/engine';
import { CommonLeftItem } from '../../src/shell/lists/CommonLeftItem';
import { startApp } from '../harness/startApp';
import type { World } from '../harness/World';

async function openHelp(edition: string, scene: SceneName): Promise<World> {
  const app = await startApp({ query: `edition=${edition}` });
  await app.run(0.1);
  g.curScene = scene;
  g.ui.showWindow('HelpView');
  await app.appears('right_list_view/content');
  await app.run(0.1);
  return app;
}

const tabsOf = (app: World) =>
  app.find('left_list_view/content').children.map((tab) => tab.get('label').component(Label).text);

const DOMINO = 'Aturan, Permainan terakhir, Perhitungan, Room Ganda';

// The edition and the scene both count: vindle lists the DOMINO tabs at LudraGame, but other ones
// in the Lobby.
it.each<[string, SceneName, string, string]>([
  ['vindle', 'LudraGame', DOMINO, 'Ujung barisan: 2 dan 3'],
  ['korrin', 'Lobby', DOMINO, 'Cara main'],
  ['vindle', 'Lobby', 'Perhitungan, Aksi, Nilai kartu, Perhitungan Spesial', 'Menang karena buka'],
  ['orvel', 'Lobby', 'Halaman, Cara main, Fungsi tombol', 'Royal Flush'],
  ['ludra', 'OrvelGame', 'Halaman, Cara main, Fungsi tombol', 'Royal Flush'],
  ['orvel', 'KorrinHundred', 'Cara Main, Pot', 'Bandar dan empat'],
  ['ludra', 'DiceHundred', 'Cara main, Bet, Proporsi, Perhitungan', 'Tiga dadu'],
])('explains in the %s edition at %s: %s', async (edition, scene, tabs, words) => {
  const app = await openHelp(edition, scene);
  expect(tabsOf(app).join(', ')).toBe(tabs);
  expect(app.texts().join('\n')).toContain(words);
});

it('shows one page at a time, however fast the tabs are tapped', async () => {
  const app = await openHelp('ludra', 'Lobby');
  const [, second, third] = app.find('left_list_view/content').children;
  // No time runs between the four taps, so the pages' loads can overlap. The last tap is on the
  // third tab, and its page alone may be active.
  for (const tab of [second, third, second, third]) tab!.component(CommonLeftItem).click();
  await app.run(0.1);
  const pages = app.find('right_list_view/content').children.filter(({ active }) => active);
  expect(pages.map(({ name }) => name)).toEqual(['GameMultiple']);
});

it('asks again for a page that got lost, on its own tab', async () => {
  const app = await openHelp('ludra', 'Lobby');
  const [first, second] = app.find('left_list_view/content').children.map((tab) => tab.component(CommonLeftItem));
  // Just the first load from here fails, and it does so at once. Later calls reach the real
  // loader, so the second tap on the same tab can succeed.
  const load = vi.spyOn(loader, 'load').mockImplementationOnce((_kind, _path, done) => {
    done(undefined);
    return 0;
  });
  second!.click();
  await app.appears('btn_load_again');
  first!.click();
  await app.run(0.1);
  expect(app.visible('btn_load_again')).toBe(false);
  second!.click();
  await app.appears('GameOver');
  load.mockRestore();
});
