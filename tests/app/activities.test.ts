/*
 * Drives the activity center window in a running app and compares what the player sees with what
 * the operator's accounts hold. Most tests take the same path: arrive brings a player to the
 * lobby, open shows the window and may pick a tab by its caption, then taps and waits lead to the
 * assertions. The World from startApp carries the screen, the host and the operator, while the
 * player himself is read from the global g. That is why g.user is used here only after a player
 * has been brought in.
 */
import { expect, test, vi } from 'vitest';
import { ANY_BOX, SNOWBALLS, takeSnowball, throwSnowball } from '../../src/activities/snowFair/ChristmasInfo';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { director, loader } from '../../src/engine';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';
import { openLowerActivity } from '../situations/activities';

/**
 * Hands are written straight into the operator's accounts, so a test can ask for twelve of them
 * without playing. This comes after toLobby, because the account is found by the uid of the player
 * who has arrived.
 */
async function arrive(hands = 0): Promise<World> {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  for (let hand = 0; hand < hands; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
  return app;
}

/**
 * The tab is found by the text on it; without a name, the one that the window shows first stays
 * open.
 */
async function open(app: World, name?: string): Promise<void> {
  g.ui.showWindow('ActCenterView');
  await app.appears('ActCenterView');
  await app.run(1);
  if (name) await app.tap(app.saying(name));
  await app.run(0.5);
}

const account = (app: World) => app.operator.world.accounts.byUid(g.user.uid)!;

test('hands played are rewarded in stages; then the way leads on to a table', async () => {
  const app = await arrive(3);
  await open(app);
  // Read before the tap, so the difference is the reward alone: exactly 50,000 for the three hands
  // that arrive(3) has noted.
  const before = account(app).chips;
  await app.tap(app.saying('Ambil bonus'));
  await app.appears('PrizeView');
  expect(account(app).chips).toBe(before + 50_000);
  await app.until(() => !app.visible('PrizeView'), 20);
  await app.tap(app.saying('Main segera'));
  await app.until(() => director.sceneName === 'LudraGame');
  // The scene's name would also be right with a window still lying over the table.
  expect(g.ui.window.hasWindowShow()).toBe(false);
});

test('who invites friends gets to his invitation code', async () => {
  const app = await arrive();
  await open(app);
  await openLowerActivity(app, 'Ajak Teman');
  await app.run(0.5);
  await app.tap(app.saying('Undang'));
  await app.appears('InvitationView');
});

test('a stage whose answer was lost shows as paid, and is paid once', async () => {
  const app = await arrive(3);
  await open(app);
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey };
  // The reward is asked for past the app, with the player's own key. The operator has paid by now,
  // while the window still offers the stage, just as after a lost answer.
  app.operator.request({ method: 'POST', path: '/api/time_hand/getReward', form });
  // Already includes the reward, so an equal sum at the end means that the tap has paid nothing
  // more.
  const before = account(app).chips;
  await app.tap(app.saying('Ambil bonus'));
  await app.reads('Ada perubahan');
  await app.reads('Main segera');
  expect(app.visible('stage_paid')).toBe(true);
  expect(account(app).chips).toBe(before);
});

test('a picture on its way isn’t asked for again when news come', async () => {
  const app = await arrive();
  // The mock never calls back, so the picture stays on its way and a second request for it would
  // be counted.
  const load = vi.spyOn(loader, 'loadPictureFile').mockReturnValue(0);
  await open(app);
  app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
  await app.run(3);
  // The count is kept before mockRestore clears the recorded calls, and the restore comes before
  // the assertion so that a failure leaves no mock behind.
  const times = load.mock.calls.length;
  load.mockRestore();
  expect(times).toBe(1);
});

test('nobody hears of the end of an activity behind another tab', async () => {
  const app = await arrive(8);
  await open(app, 'Main & Putar');
  await app.tap(app.saying('Bonus Main'));
  app.host.answer('activity_game_guide/info', { ret: ErrorCode.ERR_FINISH });
  // Watched from after the change of tabs, so only notices that follow the outdated content are
  // recorded.
  const tips = vi.spyOn(g.ui, 'showTopTip');
  g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
  await app.run(2);
  expect(tips.mock.calls).toEqual([]);
});

test('who only watches a table is seated at one from here', async () => {
  const app = await startApp();
  await toTable(app, 'ludra');
  await app.tap('room_menu_btn');
  await app.tap('btn_stand');
  // Without this wait the later one for true could be met by the old seat.
  await app.until(() => !g.isSelfSit);
  await open(app);
  await app.tap(app.saying('Main segera'));
  await app.until(() => g.isSelfSit === true);
  await app.run(1);
  expect(g.ui.sceneLoading?.active ?? false).toBe(false);
});

test('a held box tells what it holds; opened it costs hands, and without enough of them one is sent to play', async () => {
  const app = await arrive(12);
  await open(app, 'Peti Harta');
  await app.reads('Buka (10 set)');
  // Not awaited yet: after 0.2 of the 0.5 the finger is still down, and the bubble can be seen.
  // Awaiting the hold here would look only after the release.
  const held = app.hold('box_silver', 0.5);
  await app.run(0.2);
  expect(app.visible('bubble')).toBe(true);
  expect(app.texts()).toContain('100K');
  await held;
  expect(app.visible('bubble')).toBe(false);

  await app.tap(app.saying('Buka (10 set)'));
  await app.appears('PrizeView');
  // Twelve hands less the ten on the button leave 2, too few for another box, so the next tap ends
  // in the question about playing.
  expect(app.text('count/label')).toBe('2');
  await app.until(() => !app.visible('PrizeView'), 20);
  await app.tap(app.saying('Buka (10 set)'));
  await app.reads('Pergi ke main kartu?');
});

test('a page whose picture got lost on the way asks for it again', async () => {
  const app = await arrive();
  // Only the first request fails, by calling done without a picture; later ones reach the real
  // loader.
  const load = vi.spyOn(loader, 'loadPictureFile').mockImplementationOnce((_, done) => {
    done(undefined);
    return 0;
  });
  await open(app);
  await app.reads('Unduhan foto gagal');
  load.mockRestore();
  expect(app.visible('btn_stage')).toBe(false);
  await app.tap('btn_load_again');
  await app.appears('btn_stage');
  expect(app.visible('btn_load_again')).toBe(false);
});

test('whoever leafs quickly sees the page he chose last, and what he has read loses its dot', async () => {
  const app = await arrive();
  for (const size of [1, 2]) {
    const { uid } = g.user;
    // The throw is sent from the callback of the take, so it can't overtake it.
    takeSnowball.send(
      { uid, propsLevel: SNOWBALLS[size - 1] },
      { done: () => throwSnowball.send({ uid, rewardIndexs: ANY_BOX }) },
    );
    await app.run(0.2);
  }
  await open(app);
  await app.drag('left_list_view', 0, 400);
  await app.run(1);
  // Nothing runs between these three taps, so the first two pages may still be loading when the
  // third is chosen.
  await app.tap(app.saying('Tugas Mingguan'));
  await app.tap(app.saying('Peti Harta'));
  await app.tap(app.saying('Main Sehat'));
  await app.run(1);
  expect(app.texts()).toContain('Main untuk bersenang-senang');
  expect(['CustomTask', 'CustomOpenBox', 'CustomTimePlay'].filter((panel) => app.visible(panel))).toEqual([]);
  expect(g.user.redDot.activityCenter).toBe(1);
  await app.tap(app.saying('Bonus Top Up'));
  await app.run(1);
  expect(g.user.redDot.activityCenter).toBe(0);
});

test('an activity has a picture beside its panel, and one that this app does not know still waits', async () => {
  const app = await arrive();
  // Two entries share the id 33 and differ in type, so the id alone doesn't tell which panel to
  // show. The dot of 99 is the one still counted below.
  const info = [
    { activityId: 33, type: 2, name: 'Gambar', descPic: 'images/activity/holiday-props.png' },
    { activityId: 33, type: 3, name: 'Papan', descPic: 'images/activity/holiday-props.png' },
    { activityId: 99, type: 3, redDot: 1 },
  ];
  app.host.answer('activity_center/list', { ret: 0, info });
  await open(app, 'Papan');
  const shown = () => ['ImageActView', 'CustomChristmas'].filter((panel) => app.visible(panel));
  expect([shown(), g.user.redDot.activityCenter]).toEqual([['CustomChristmas'], 1]);
  g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
  await app.run(2);
  expect(shown()).toEqual(['CustomChristmas']);
  await app.tap(app.saying('Gambar'));
  await app.run(1);
  expect(shown()).toEqual(['ImageActView']);
});

test.each([
  ['nothing goes on', { ret: 0, info: [] }, 'Silakan tunggu kegiatan online!'],
  ['the server refuses', { ret: 7 }, 'Jaringan saat ini tidak bagus'],
])('the activity center never stays empty without a word: %s', async (_, answer, words) => {
  const app = await arrive();
  app.host.answer('activity_center/list', answer);
  // A copy, since comparing the object with itself would also hold after a change in place.
  const icons = { ...g.user.funcSta };
  g.ui.showWindow('ActCenterView');
  await app.reads(words);
  expect(g.user.funcSta).toEqual(icons);
});
