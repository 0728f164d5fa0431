/*
 * Plays the limited-time events of the app against a simulated operator: prayers, boxes of the
 * feast, a spin that is earned by playing. A fresh app is started before each test. The player is
 * brought to the lobby or to a table, hands are booked for him on the operator's side, and then
 * windows are opened and tapped as he would do it. What is checked is both the screen and the
 * operator's account, because an animation may still hide what has already been decided there.
 * Answers of the operator can be replaced for one path to bring about failures or fixed draws.
 */
import { beforeEach, expect, test } from 'vitest';
import { PRAYER_CELLS } from '../../server/content/prayerDraw';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

/**
 * Looks the account up on the operator's side at each call, so chips read from it don't depend on
 * what the client believes. The player must be signed in, or g.user.uid leads nowhere.
 */
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

/**
 * Books the hands straight in the operator's accounts, all of them lost, so no table has to be
 * played through.
 */
function play(hands: number): void {
  for (let hand = 0; hand < hands; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
}

/**
 * The hands are booked after the lobby has settled. The short run at the end leaves time for the
 * news of them to reach g.user, whose red dot is read right afterwards.
 */
async function arrive(hands: number): Promise<void> {
  await toLobby(app);
  await app.run(2);
  play(hands);
  await app.run(0.1);
}

async function openPrayers(): Promise<void> {
  g.ui.showWindow('HajraView');
  await app.appears('HajraView');
  await app.run(0.5);
}

/**
 * Taps nothing: the prize goes away by itself, and taps on what lies below have to wait for that.
 */
const closePrize = () => app.until(() => !app.visible('PrizeView'), 20);

beforeEach(async () => {
  app = await startApp();
});

test('a prayer is answered where the light stops; a new level waits until then, and so does the way back', async () => {
  await arrive(6);
  // Six hands are worth one prayer: the dot shows 1 here and 0 once it has been used, and a second
  // tap is then refused.
  expect(g.user.redDot.newYearPray).toBe(1);
  await openPrayers();
  await app.tap('btn_pray1');
  await app.run(0.1);
  // The level arrives while the light is still running, so it has to be kept back until the prize
  // has been shown.
  app.operator.world.pushes.toUser(g.user.uid, 3, { lv: 6, gift: { chips: 1 } });
  // Going back is answered with a message instead of closing the window, since the prayer isn't
  // finished.
  await app.tap('btn_back');
  await app.reads('Sedang berdoa hadiah');
  expect([app.visible('LevelUpView'), app.visible('PrizeView')]).toEqual([false, false]);
  await app.appears('PrizeView');
  await app.appears('LevelUpView', 20);
  await app.reads('Naik ke Level 6');
  expect(g.user.redDot.newYearPray).toBe(0);
  await app.until(() => !app.visible('LevelUpView'), 20);
  await app.tap('btn_pray1');
  await app.reads('Kesempatan berdoa Anda tidao cukup');
});

test('who looks away during ten prayers finds what they have brought, and a box to open', async () => {
  await arrive(60);
  await openPrayers();
  await app.tap('btn_pray10');
  await app.hold('box1', 1);
  // The hold has ended by now, and the tip may not outlive the finger.
  expect(app.visible('prayer_boxes/tip')).toBe(false);
  // Three away and one more in front of the screen are too short for the result; the five that
  // follow are enough. Time spent away has to count, or the result would not be there on return.
  await app.lookAway(3);
  await app.run(1);
  expect(app.visible('HajraResultView')).toBe(false);
  await app.lookAway(5);
  await app.appears('HajraResultView');
  await app.tap('btn_confirm');
  await app.until(() => !app.visible('HajraResultView'));
  // The number is copied before the box is opened, so the difference below is what the box alone
  // has paid.
  const { chips } = account();
  await app.tap('btn_box2');
  await app.appears('PrizeView');
  expect(account().chips).toBe(chips + 500_000);
  await closePrize();
  // Opening the second box leaves the first one to be opened later.
  expect([app.visible('box2_opened'), app.visible('btn_box1')]).toEqual([true, true]);
});

test('ten prayers whose answer was lost are shown after all, once', async () => {
  await arrive(60);
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey, count: '10' };
  await openPrayers();
  // The draw is made directly at the operator, past the app, which leaves the same state as an
  // answer lost on the way: the prayers are used up and the client knows nothing of them.
  app.operator.request({ method: 'POST', path: '/api/activity_new_year_pray/spin', form });
  // the operator doesn't hear either that they have been seen
  app.host.answer('activity_new_year_pray/hasSee', '', 0);
  await app.tap('btn_pray10');
  await app.appears('HajraResultView');
  expect(g.isPraying).toBe(false);
  await app.tap('btn_confirm');
  // A second visit must stay quiet although the operator was never told that the result has been
  // seen, so the app has to remember that itself.
  g.ui.window.removeAllWindow();
  await openPrayers();
  await app.run(1);
  expect(app.visible('HajraResultView')).toBe(false);
});

test('no box of the prayers opens before anybody knows what is in it', async () => {
  await toLobby(app);
  // Has to be set before the window opens, because that is when the boxes are asked for.
  app.host.answer('activity_new_year_pray/info', '', 0);
  await openPrayers();
  expect(app.visible('btn_box1')).toBe(false);
});

test('closed in the middle of a prayer, the window holds neither the back key nor a new level', async () => {
  await arrive(6);
  await openPrayers();
  await app.tap('btn_pray1');
  await app.run(0.1);
  // The level is announced in the middle of the prayer, and closing the window must release it. If
  // the praying state stayed on, the new level would wait for a light that no longer runs.
  g.eventCenter.emit(DataBeanEvent.UPLOAD_HAJRA_EXP, { lv: 7 });
  g.ui.window.removeAllWindow();
  await app.appears('LevelUpView');
  expect(g.isPraying1).toBe(false);
  await app.until(() => !app.visible('LevelUpView'), 20);
});

// A row holds the window, its icon in the lobby, the path it asks and the refusal it gets. Two
// different error codes have to lead to the same message.
test.each([
  ['HajraView', 'hajra_node', 'activity_new_year_pray/info', ErrorCode.ERR_NOT_FOUND],
  ['LesserBairamView', 'lesser_bairam_node', 'lasser_bairam/info', ErrorCode.ERR_FINISH],
  ['ChristmasPreView', 'christmas_node', 'snowball_activity/info', ErrorCode.ERR_FINISH],
] as const)('the event of %s says that it is over, closes and takes its icon along', async (name, icon, path, ret) => {
  await arrive(0);
  // The icon must be there first, or its absence at the end would prove nothing.
  expect(app.visible(icon)).toBe(true);
  app.host.answer(path, { ret });
  g.ui.showWindow(name);
  await app.reads('Event ini sudah berakhir');
  // The window closes on its own; the icon is looked at once the window layer has come to rest.
  await app.until(() => !g.ui.window.isBusy);
  expect(app.visible(icon)).toBe(false);
});

test('food opens a box of the feast, and flies to the seat of the player who has found it', async () => {
  await toTable(app, 'ludra');
  await app.until(() => g.isSelfSit === true);
  play(40);
  g.ui.showWindow('LesserBairamView');
  await app.appears('LesserBairamTreasureBox7');
  await app.run(0.5);
  // Not awaited yet: the tip has to be read while the finger is still down. The hold is awaited
  // before the next tap so that the two don't overlap.
  const held = app.hold('LesserBairamTreasureBox7', 0.5);
  await app.run(0.2);
  await app.reads('Alat tukar: Sate\u00a0X10 Ikan\u00a0X10 Ketupat\u00a0X10');
  await held;
  const { chips } = account();
  await app.tap('LesserBairamTreasureBox1');
  await app.appears('PrizeView');
  expect(account().chips).toBe(chips + 100_000);
  await closePrize();
  await app.tap('btn_help');
  await app.reads('2. Tekan lama sebuah peti');

  // when he has seen how a hand has ended
  g.ui.window.removeAllWindow();
  await app.run(0.1);
  // Looks for the flying food anew at each call, because the node comes and goes: first it has to
  // turn up after a hand, then to vanish again.
  const find = () => app.find('talk').getChild('LesserBairamProp');
  await app.until(() => find() !== undefined, 150);
  await app.until(() => find() === undefined);
});

// In the first row the answer is there and the light has been running for a while when the window
// closes. In the second the pause is 0 and the answer is delayed, so the player turns away before
// anything is known.
test.each([
  ['closes the window while the light runs', 1, () => g.ui.window.removeAllWindow()],
  ['opens the rules before the answer is there', 0, () => app.tap('btn_help')],
])('who %s sees at once what his draw has brought', async (_, pause, turnAway) => {
  await arrive(8);
  g.ui.showWindow('ActCenterView');
  await app.reads('Main & Putar');
  await app.run(0.5);
  await app.tap(app.saying('Main & Putar'));
  await app.reads('Masih ada 1 kali');
  await app.run(0.5);
  if (!pause) app.host.latency = 400;
  const info = { canUseTimes: 0, hasGotTimes: 1, btnStatus: 0 };
  // A fixed draw that uses up the last spin, so the outcome doesn't depend on chance.
  app.host.answer('activity_game_guide/spin', { ret: 0, index: 3, info });
  await app.tap('btn_run');
  await app.run(pause);
  // Nothing may be given away before the player turns away; otherwise the prize below could come
  // from the ordinary end of the light.
  expect(app.visible('PrizeView')).toBe(false);
  await turnAway();
  await app.appears('PrizeView', 3);
});

test('gifts among the prizes come from the catalogue and are worn', async () => {
  await arrive(6);
  await openPrayers();
  // Picks the first cell with a gift from the operator's own table, so the place in the ring and
  // the reward in the answer belong together.
  const index = PRAYER_CELLS.findIndex(({ reward }) => reward.gift);
  const { reward } = PRAYER_CELLS[index]!;
  const info = { canUseTimes: 0, hasGotTimes: 1, boxStatus: [] };
  app.host.answer('activity_new_year_pray/spin', { ret: 0, info, reward: [{ index, reward }] });
  await app.reads('15 Hari');
  await app.tap('btn_pray1');
  await app.appears('PrizeView');
  // The gift is worn without another tap: the client's own giftId has changed as soon as the prize
  // is shown.
  expect(g.user.giftId).toBe(304);
});
