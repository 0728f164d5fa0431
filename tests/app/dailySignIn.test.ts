import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const DAY = 24 * 3600 * 1000;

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
    expect(g.user.signIn.status).toBe(day < 7 ? 2 : 1);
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
