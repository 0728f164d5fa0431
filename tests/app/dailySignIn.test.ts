/*
 * Checks the daily sign-in across days and weeks: what is paid, what the window shows and what the
 * lobby knows of it. Days pass by advancing app.clock, and payments are read from the operator's
 * own accounts, so that a prize that is merely displayed does not count. Some tests sign in
 * directly at the operator to put it ahead of what the app knows.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { untilTomorrow } from '../../src/shared/clock';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const DAY = 24 * 3600 * 1000;

/**
 * Returns once the days are there, so that a caller can tap at once.
 */
async function open(app: World): Promise<void> {
  g.ui.showWindow('SignInView');
  await app.appears('SignInItem');
}

test('each day brings chips, the seventh the prize for a whole week', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const chips = () => app.operator.world.accounts.byUid(g.user.uid)!.chips;
  for (let day = 1; day <= 7; day++) {
    const before = chips();
    await open(app);
    await app.tap('btn_sign_in');
    await app.appears('PrizeView');
    expect(chips()).toBeGreaterThan(before);
    await app.until(() => !app.visible('PrizeView'), 20);
    expect(app.visible('btn_sign_in')).toBe(false);
    // After each of the first six days nothing is left to collect and the status is 2. After the
    // seventh it is 1, as the prize for the week still waits.
    expect(g.user.signIn.status).toBe(day < 7 ? 2 : 1);
    // Leaves the window open on the seventh day, because the week's prize is tapped in it below.
    if (day === 7) break;
    await app.tap('btn_close');
    await app.run(0.5);
    app.clock.advance(DAY);
    await app.run(1);
  }
  const before = chips();
  await app.tap('btn_week');
  await app.appears('PrizeView');
  expect(chips()).toBeGreaterThan(before);
});

// The second column is what has to appear after the week's prize is tapped, the third what the
// player does in between.
test.each([
  ['signs in for the new week right away', 'btn_sign_in', async () => {}],
  ['and closes the window at once still has the new week’s dot', 'PrizeView', (app: World) => app.tap('btn_close')],
])('who opens last week’s prize late %s', async (_, shown, goOn) => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey };
  // Signs in seven times behind the app's back. The clock moves on after the seventh time too, so
  // the window opens on the eighth day with the old week's prize still untaken.
  for (let day = 1; day <= 7; day++) {
    app.operator.request({ method: 'POST', path: '/api/sign_in/getAward', form });
    app.clock.advance(DAY);
  }
  await app.run(1);
  await open(app);
  expect(app.visible('btn_sign_in')).toBe(false);
  // Keeps the answer on its way long enough for the window to be closed before it comes.
  app.host.latency = 200;
  await app.tap('btn_week');
  await goOn(app);
  await app.appears(shown);
  await app.run(1);
  expect(g.user.signIn.status).toBe(1);
});

test('a day whose answer was lost shows as collected, and is paid once', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  await open(app);
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey };
  // The window is already open and still offers the day that the operator has now paid. The chips
  // are read after this payment, so an equal amount at the end means that the tap paid nothing
  // more.
  app.operator.request({ method: 'POST', path: '/api/sign_in/getAward', form });
  const { chips } = app.operator.world.accounts.byUid(g.user.uid)!;
  await app.tap('btn_sign_in');
  await app.until(() => !app.visible('btn_sign_in'));
  expect(app.text('total_days')).toBe('1 hari');
  expect(app.operator.world.accounts.byUid(g.user.uid)!.chips).toBe(chips);
});

test('a window left open over midnight learns of the new day when it is tapped', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  await open(app);
  await app.tap('btn_sign_in');
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);
  app.clock.advance(untilTomorrow(app.clock));
  await app.run(0.1);
  // The label itself is not the target; its parent is the item for the second day. The button to
  // sign in is tapped only after that, once the window has learned of the new day.
  await app.tap(app.saying('Hari 2').parent!);
  await app.tap('btn_sign_in');
  await app.appears('PrizeView');
  expect(app.text('total_days')).toBe('2 hari');
});

test('the lobby knows of a day that was taken behind a closed window', async () => {
  const app = await startApp();
  // With this status the window opens without being asked for.
  await toLobby(app, { player: { signIn: { status: 1 } } });
  await app.run(2);
  await app.appears('SignInItem');
  app.host.latency = 400;
  await app.tap('btn_sign_in');
  await app.tap('btn_close');
  await app.until(() => g.user.signIn.status === 2);
});

test('the lobby learns what a new day brings, though the first answer gets lost', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  // Set by hand to a value that differs from the expected one, so that the 1 has to come from the
  // operator. The loss is arranged before midnight, so that it hits the first request of the new
  // day.
  g.user.redDot.luckRoulette = 0;
  app.host.loseAnswer('users/updateUserRedDot');
  app.clock.advance(untilTomorrow(app.clock));
  await app.until(() => g.user.redDot.luckRoulette === 1);
});
