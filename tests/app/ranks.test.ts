/*
 * Opens the ranking from the lobby and checks its podium, the scrolling list, the own line and how
 * long fetched lists are kept. Places are read from the rows on the screen, and fetching is
 * measured by counting the requests that reached the host. Where particular ranks matter, a fixed
 * answer replaces the operator's list.
 */
import { beforeEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { director, Label } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.run(2);
});

const places = () => {
  // Inactive rows remain among the children and would add places that nobody sees.
  const rows = app.find('list/content').children.filter(({ active }) => active);
  return rows.map((row) => Number(row.get('place').component(Label).text));
};
const requests = () => app.host.requests.filter(({ request }) => request.url.endsWith('rank/list')).length;

test('the list goes on from the podium as far as one scrolls, and everybody in it can be looked up', async () => {
  await app.tap('lobby_rank_btn');
  await app.appears('RankItem');
  // The first three stand on the podium, so the list begins with 4.
  expect(places().slice(0, 4)).toEqual([4, 5, 6, 7]);
  // Only about as many rows exist as fit the window; after the drag the first of them shows a
  // later place.
  expect(places().length).toBeLessThan(10);
  await app.drag('list', 0, 280, 0.05);
  await app.run(1);
  expect(places()[0]).toBeGreaterThan(7);
  const best = app.text('place1');
  await app.tap('rank1_avatar_bg');
  await app.appears('OtherProfileView');
  await app.until(() => app.text('player_card/label_name') === best);
});

test('the own line opens the own profile', async () => {
  await app.tap('lobby_rank_btn');
  await app.tap('own/RankItem/avatar');
  await app.appears('LudraAppProfileView');
});

test('a quick look at the other list loses neither, and both are remembered for a while', async () => {
  const open = async () => {
    g.ui.showWindow('RankView');
    await app.appears('RankView');
    await app.tap('tab1');
    await app.reads('Peringkat dengan chip yang menang');
    await app.appears('RankItem');
    await app.tap('tab0');
    await app.appears('RankItem');
  };
  await open();
  // One request for each tab: going back to tab0 must use what was fetched before.
  expect(requests()).toBe(2);
  await app.tap('btn_close');
  await open();
  expect(requests()).toBe(2);
  await app.tap('btn_close');
  // Long enough for both lists to expire, so the next opening fetches them again and the count
  // goes from 2 to 4.
  await app.run(20);
  await open();
  expect(requests()).toBe(4);
});

test('the next to sign in sees his own place', async () => {
  const ownPlace = async (rank: number) => {
    app.host.answer('rank/list', { ret: 0, data: [], my_info: { rank, value: 0 } });
    await app.tap('lobby_rank_btn');
    await app.appears('own/RankItem');
    return app.text('own/RankItem/place');
  };
  expect(await ownPlace(7)).toBe('7');
  // Without this logout clearing the remembered list, the second player could still read 7 instead
  // of 8.
  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
  await app.until(() => director.sceneName === 'Login');
  await toLobby(app);
  await app.run(2);
  expect(await ownPlace(8)).toBe('8');
});

test('fewer than three players leave the podium free; who has no place reads "-"', async () => {
  const player = { uid: 5, name: '', gender: 'f', value: 1_500_000, status: 0 };
  // A rank of -1 stands for no place. With a single entry only the first step of the podium is
  // filled.
  app.host.answer('rank/list', { ret: 0, data: [player], my_info: { rank: -1, value: 0 } });
  await app.tap('lobby_rank_btn');
  await app.reads('1.5M');
  expect(app.visible('place2')).toBe(false);
  expect(app.text('own/RankItem/place')).toBe('-');
});
