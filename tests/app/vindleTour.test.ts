import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

async function startTour() {
  const app = await startApp({ query: 'edition=vindle' });
  await toLobby(app, { isGuided: true });
  return app;
}

/** To the room that the tour recommends, and into the lesson behind it. */
async function toLesson() {
  const app = await startTour();
  await app.reads(g.lang.getContent('noviceGuide.clickTableListTips'));
  await app.tap('lobby_entry2');
  await app.reads(g.lang.getContent('noviceGuide.clickTableListEntryTips'));
  await app.tap('btn_green');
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

test('whoever closes the lesson is led on', async () => {
  const app = await toLesson();
  await app.tap('btn_close');
  await app.tap('base_list_return_btn');
  await app.reads(g.lang.getContent('noviceGuide.clickPlayNowTips'));
  await app.run(0.5);
  await app.tap('lobby_entry1');
  await app.until(() => director.sceneName === 'VindleGame');
});
