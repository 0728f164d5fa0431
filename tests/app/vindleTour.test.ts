/*
 * Leads a new player through lobby, rooms, lesson, reward and first table, and tries the ways to
 * leave the tour or to disturb it. The helpers build on one another: startTour signs in guided,
 * toRooms goes on to the room list, toLesson opens the lesson from there. On the way to the rooms
 * they wait for the tour's text before they tap, so that each tap answers a question already
 * asked.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { nowOwns } from '../../src/core/user/holdings';
import { director } from '../../src/engine';
import { runningGuide } from '../../src/lobby/vindleTour';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

async function startTour() {
  const app = await startApp({ query: 'edition=vindle' });
  await toLobby(app, { isGuided: true });
  return app;
}

/** To the rooms, where the tour recommends one. */
async function toRooms() {
  const app = await startTour();
  await app.reads(g.lang.getContent('noviceGuide.clickTableListTips'));
  await app.tap('lobby_entry2');
  await app.reads(g.lang.getContent('noviceGuide.clickTableListEntryTips'));
  await app.tap('btn_green');
  return app;
}

async function toLesson() {
  const app = await toRooms();
  // While the tour points at a room, its button is found under VindleNewGuideNode, which is why
  // the path names that node.
  await app.tap('VindleNewGuideNode/room_btn0');
  await app.appears('VindleGuideView');
  return app;
}

test('a new player is led to the rooms, through the lesson, to his reward and to a table', async () => {
  const app = await toLesson();
  for (const name of ['btn_start', 'btn_next', 'btn_next']) await app.tap(name);
  await app.until(() => director.sceneName === 'VindleGame');
  await app.run(2);
  await app.tap('back_btn');
  await app.until(() => director.sceneName === 'Lobby');
  // Read before the reward is fetched, so that the wait below can see the chips rise.
  const { chips } = g.user;
  await app.tap('btn_get_reward');
  await app.until(() => g.user.chips > chips);
  await app.reads(g.lang.getContent('noviceGuide.clickTableListReturnTips'));
  await app.tap('base_list_return_btn');
  await app.reads(g.lang.getContent('noviceGuide.clickPlayNowTips'));
  await app.run(0.5);
  await app.tap('lobby_entry1');
  await app.until(() => director.sceneName === 'VindleGame');
  expect(g.vindleNewGuideControl).toBeUndefined();
});

test('whoever doesn’t want to be led has the lobby to himself at once', async () => {
  const app = await startTour();
  await app.tap('btn_skip');
  await app.appears('VindleNewGuideRewardView');
  g.ui.window.removeAllWindow();
  await app.run(3);
  await app.tap('lobby_friend_btn');
  await app.appears('BaseWindow');
});

test('a reward whose answer got lost is shown when the player asks once more, and paid once', async () => {
  const app = await startTour();
  await app.tap('btn_skip');
  await app.appears('btn_get_reward');
  // The server's record, since the client can't tell that it was paid while the answer is lost.
  // The button is tapped twice, yet the difference must be 100,000 and not 200,000.
  const account = app.operator.world.accounts.byUid(g.user.uid)!;
  const { chips } = account;
  app.host.losesAnswers = true;
  await app.tap('btn_get_reward');
  await app.reads('Jaringan saat ini tidak bagus');
  app.host.restore();
  await app.tap('btn_get_reward');
  await app.appears('PrizeView');
  expect([account.chips - chips, g.guideInfo.canRewardNoviceGuide()]).toEqual([100_000, false]);
});

test('what the tour points at stands in its place, also when the player is faster than the room list', async () => {
  const app = await toRooms();
  const [room, neighbour] = ['room_btn0', 'room_btn1'].map((name) => app.find(name));
  // Time for the room list to arrive after the tour has pointed at its button, which must still be
  // level with its neighbour.
  await app.run(1);
  expect(room!.toWorld().y).toBe(neighbour!.toWorld().y);
  await app.tap(room!);
  await app.appears('VindleGuideView');
  await app.tap('btn_close');
  const button = app.find('VindleNewGuideNode/base_list_return_btn');
  const place = button.toWorld();
  // World positions are compared, because a position within the parent would say nothing if the
  // button changes its parent when the tour ends.
  runningGuide()!.setGuideEnd();
  expect(button.toWorld()).toEqual(place);
});

test('once nobody points at a room any more, the one that suits the player is marked', async () => {
  const app = await toRooms();
  const marked = () => [0, 1, 2, 3, 4, 5].filter((i) => app.find(`room_btn${i}/ribbon`).isLive);
  await app.until(() => marked().length > 0);
  const offered = marked();
  await app.tap('btn_skip');
  await app.run(1);
  const { chips } = g.user;
  // While the tour points, room 0 is marked. Afterwards the choice follows the chips: room 2 for
  // what the new player has, room 5, the last of the six, for a hundred times as much.
  expect([offered, marked()]).toEqual([[0], [2]]);
  nowOwns({ chips: 100 * chips });
  expect(marked()).toEqual([5]);
});

test('whoever closes the lesson is led on', async () => {
  const app = await toLesson();
  await app.tap('btn_close');
  await app.tap('base_list_return_btn');
  await app.reads(g.lang.getContent('noviceGuide.clickPlayNowTips'));
  await app.run(0.5);
  await app.tap('lobby_entry1');
  await app.until(() => director.sceneName === 'VindleGame');
});

test('a question of the tour that gets lost on the way is asked again', async () => {
  const app = await startTour();
  await app.reads(g.lang.getContent('noviceGuide.clickTableListTips'));
  const { showDialog } = g.ui;
  // Swallows the question as if it had never come up. The real method has to be put back before
  // the last wait, or the repeated question would be swallowed too.
  g.ui.showDialog = () => {};
  await app.tap('lobby_entry2');
  await app.run(3);
  g.ui.showDialog = showDialog;
  await app.reads(g.lang.getContent('noviceGuide.clickTableListEntryTips'));
});
