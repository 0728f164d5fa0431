/*
 * Plays the snowball fair in the lobby: take a ball, throw it at a box or a shelf, get a prize.
 * Before each test the player signs in, opens the fair's window and waits until it is ready. The
 * operator books a throw when the request reaches it, and the client shows the prize only with the
 * answer. The tests break the line or close the window between these two moments and compare the
 * purse before and after.
 */
import { beforeEach, expect, test } from 'vitest';
import { NOTICES } from '../../server/content/activities';
import type { Activity } from '../../src/activities/center/ActCenterInfo';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { Sprite } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

/**
 * Asks the operator's books, so a prize counts as soon as it has been granted, even while the
 * client knows nothing of it.
 */
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
/** In every box is either. */
const purse = () => [account().chips, account().props['magic'] ?? 0];

/**
 * Returns only once the window asks for the throw. A tap on a box before that would not come with
 * the ball in hand.
 */
async function takeBall(size: 1 | 2): Promise<void> {
  await app.tap(`btn_ball${size}`);
  await app.reads(size === 1 ? 'Lempar ke satu kotak!' : 'Lempar ke satu rak!');
}

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.until(() => app.visible('christmas_node'));
  await app.run(2);
  await app.tap('christmas_node');
  await app.appears('ChristmasPreView');
  await app.reads('x 1');
  await app.run(0.5);
});

test.each(['looks on', 'has gone'])(
  'a snowball whose answer gets lost is thrown once and brings its prize to who %s',
  async (player) => {
    const before = purse();
    await takeBall(2);
    // Answers get lost only from here on, after the ball was taken, so it is the throw whose
    // outcome the client misses.
    app.host.losesAnswers = true;
    await app.tap('btn_box');
    await app.run(1);
    const after = purse();
    // The operator has already granted the prize although the client can't show it yet. The purse
    // taken here is the measure for the repeated request.
    expect(after).not.toEqual(before);
    expect(app.visible('PrizeView')).toBe(false);
    // With the window gone, fetching the prize has to go on without it.
    if (player === 'has gone') g.ui.window.removeAllWindow();
    app.host.restore();
    await app.appears('PrizeView');
    // An unchanged purse shows that asking again brings the first outcome and doesn't throw a
    // second time.
    expect(purse()).toEqual(after);
  },
);

test('a ball that is found in the hand after a broken line isn’t taken once more when its lost answer turns up', async () => {
  app.host.losesAnswers = true;
  await app.tap('btn_ball1');
  await app.run(1);
  app.host.restore();
  // Makes the client load the state anew, which shows the ball in the hand before the lost answer
  // has been fetched.
  g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
  await app.reads('Lempar ke satu kotak!');
  await app.run(5.5);
  expect(app.texts()).toContain('Lempar ke satu kotak!');
  expect(app.texts()).toContain('7');
});

test('nobody can follow the best prize into its box', async () => {
  const boxes = () => app.find('SnowBooth').children.filter(({ name }) => name === 'SnowBox');
  // Each position becomes one text, so a box that moves or swaps with another changes the list.
  const places = boxes().map(({ x, y }) => `${x} ${y}`);
  expect(app.texts()).toContain('500K');
  await app.tap('btn_ball1');
  // Looks every 0.05 seconds until the throw is allowed, so a shuffle in between would be noticed
  // too.
  while (!app.texts().includes('Lempar ke satu kotak!')) {
    await app.run(0.05);
    expect(boxes().map(({ x, y }) => `${x} ${y}`)).toEqual(places);
  }
  const looks = boxes().map((box) => box.get('box/body').component(Sprite).picturePath);
  // One distinct picture among all boxes means that they look alike, and the best prize's label
  // must have gone.
  expect([new Set(looks).size, app.texts().includes('500K')]).toEqual([1, false]);
});

test('whoever leaves with a ball in his hand has it again, and whoever leaves during the throw sees the prize', async () => {
  await takeBall(1);
  g.ui.window.removeAllWindow();
  await app.run(0.5);
  g.ui.showWindow('ChristmasPreView');
  await app.reads('Lempar ke satu kotak!');
  const before = purse();
  await app.tap('btn_box');
  g.ui.window.removeAllWindow();
  await app.appears('PrizeView');
  expect(purse()).not.toEqual(before);
});

test('a ball that nobody throws flies by itself; without one there is a way to the next', async () => {
  const before = purse();
  await takeBall(1);
  // No box is tapped, so the prize can only come from a throw that the fair makes by itself within
  // twenty seconds.
  await app.appears('PrizeView', 20);
  expect(purse()).not.toEqual(before);
  await app.until(() => !app.visible('PrizeView'), 20);
  await app.tap('btn_ball1');
  // The only small ball has been used up, so the same button now offers a game of cards to earn
  // another.
  await app.reads('Main kartu untuk dapat yang baru?');
});

test('after the last snowball no dot in the lobby leads to the activities, where nothing is new', async () => {
  // The notices are marked as read first, so that what remains of the dot's count comes from the
  // fair.
  for (const { activityId } of NOTICES) g.actCenterInfo.setRead({ activityId } as Activity);
  await takeBall(1);
  await app.tap('btn_box');
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);
  // The small ball is gone but the large one is left, so the count stays 1 until that has been
  // thrown as well.
  expect(g.user.redDot.activityCenter).toBe(1);
  await takeBall(2);
  await app.tap('btn_box');
  await app.appears('PrizeView');
  await app.until(() => g.user.redDot.activityCenter === 0);
});
