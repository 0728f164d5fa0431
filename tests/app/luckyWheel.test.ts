/*
 * Turns the lucky wheel under good and bad conditions and checks that a turn is paid once, shown
 * truthfully and never leaves the wheel stuck. The helper opens it with one turn left, which the
 * tests build on. Noted hands earn further turns, the operator's account tells what was really
 * paid, and the host delays or loses answers at chosen moments.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { Button, Label } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

async function openWheel(): Promise<World> {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('RouletteView');
  // Waits for the number of turns and not just for the window, so no test taps before the wheel
  // knows that it may turn.
  await app.reads('Sisa 1');
  return app;
}

const owned = (app: World) => {
  const { chips, props } = app.operator.world.accounts.byUid(g.user.uid)!;
  return { chips, magic: props['magic']! };
};

test('a turn brings what lies under the pointer, once; who has played enough turns again', async () => {
  const app = await openWheel();
  const before = owned(app);
  await app.tap('go_button');
  // The second tap may find nothing to press, which is fine; if it went through, it must not pay
  // again.
  await app.tap('go_button').catch(() => {});
  await app.run(3);
  // The wheel is still turning, and the chips on display must not give the result away.
  expect(g.user.chips).toBe(before.chips);
  await app.appears('PrizeView', 8);
  const disc = app.find('rouletteNode');
  // The prize under the pointer is the one whose own angle and that of the disc add up to full
  // turns: 45 and 1755 give 1800, whose remainder by 360 is 0. The tolerance allows for rounding.
  const won = disc.children.find((item) => Math.abs((item.rotation + disc.rotation) % 360) < 0.01)!;
  const after = owned(app);
  const { chips, magic } = { chips: after.chips - before.chips, magic: after.magic - before.magic };
  // A prize is either chips or magic; with no chips gained the label has to read like x5.
  expect(won.get('label').component(Label).text).toBe(chips ? g.func.formatBigInt(chips) : `x${magic}`);
  await app.until(() => !app.visible('PrizeView'));
  expect(g.user.chips).toBe(after.chips);
  expect(g.user.redDot.luckRoulette).toBe(0);

  const { accounts } = app.operator.world;
  for (let hand = 0; hand < 20; hand++) accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
  await app.run(0.5);
  expect(g.user.redDot.luckRoulette).toBe(1);
});

test('news don’t take the wheel from under the finger', async () => {
  const app = await openWheel();
  const button = app.find('go_button').component(Button);
  app.host.latency = 700;
  app.host.loseAnswer('luck_roulette/info');
  // Each round changes the account and then looks at the button every tenth of a second, so even a
  // short lock while the information is fetched again would show. The first such answer is lost.
  for (const seconds of [3, 8]) {
    app.operator.world.accounts.addExp(g.user.uid, 1);
    for (let passed = 0; passed < seconds; passed += 0.1) {
      await app.run(0.1);
      expect(button.interactable).toBe(true);
    }
  }
});

test('who is called away while the wheel turns sees his prize at once', async () => {
  const app = await openWheel();
  await app.tap('go_button');
  await app.run(2);
  g.ui.window.removeAllWindow();
  // Half a second is far less than the rest of the turn, so the prize can't have waited for the
  // wheel to stop.
  await app.appears('PrizeView', 0.5);
  expect(g.isRoulette).toBe(false);
});

test('when the answer to a paid turn is lost, the wheel shows what is left and stays usable', async () => {
  const app = await openWheel();
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey };
  // Uses up the turn directly at the operator. The client's own request then gets a bare 502, so
  // it has to find out by itself that no turn is left.
  app.operator.request({ method: 'POST', path: '/api/luck_roulette/spin', form });
  app.host.answer('luck_roulette/spin', '', 502);
  await app.tap('go_button');
  await app.reads('Jaringan saat ini tidak bagus');
  await app.run(0.5);
  expect(g.isRoulette).toBe(false);
  expect(app.text('turnTimes')).toBe('Sisa 0');
  await app.tap('go_button');
  await app.appears('FadaView');
});

test('a wheel that could not learn how many turns are left asks again when it is to turn', async () => {
  const app = await openWheel();
  g.ui.window.removeAllWindow();
  await app.run(0.5);
  // Loses the next answer alone, so the request made after the tap gets through.
  app.host.loseAnswer('luck_roulette/info');
  g.ui.showWindow('RouletteView');
  await app.appears('btn_load_again');
  expect(app.text('rule1')).toBe('');
  await app.tap('go_button');
  await app.appears('PrizeView', 9);
  expect(app.text('turnTimes')).toBe('Sisa 0');
});

test('a tap just before a lost turn is found doesn’t pay for another', async () => {
  const app = await openWheel();
  // Earns a second turn. Without it another payment would be impossible and the test would prove
  // nothing.
  for (let hand = 0; hand < 20; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
  // Counts what was sent, whether or not an answer came back.
  const asked = (path: string) => app.host.requests.filter(({ request }) => request.url.endsWith(path)).length;
  app.host.losesAnswers = true;
  await app.tap('go_button');
  await app.run(1);
  app.host.restore();
  app.host.latency = 200;
  // At this moment the second question about the lost turn is under way, and the latency of 200
  // keeps its answer back while the next tap falls.
  await app.until(() => asked('users/wishOutcome') === 2);
  await app.tap('go_button');
  await app.appears('PrizeView', 9);
  expect(asked('luck_roulette/spin')).toBe(1);
});
