import { beforeEach, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { Label } from '../../src/engine';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'ludra', { chips: 100_000_000 });
});

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

it('what was paid while the line was down is gone from seat and purse', async () => {
  await waitForTurn(app);
  app.host.cut();
  app.operator.world.accounts.addChips(g.user.uid, -1_500_000, { silent: true });
  await app.run(2);
  app.host.restore();
  await app.until(() => !app.visible('mini_loading'), 20);
  await app.run(1);
  expect(g.user.chips).toBe(account().chips);
  expect(app.find('quick_pay_node/user_label').component(Label).text).toBe(g.func.formatBigInt(account().chips));
});

it('who has become too poor for a table is offered one that suits', async () => {
  while (await waitForTurn(app)) await layTile(app);
  await app.appears('TotalAnim', 10);
  g.ui.window.removeAllWindow();
  const { tid, minBuyIn } = g.ludraLoginResponse!;
  const { accounts } = app.operator.world;
  accounts.addChips(g.user.uid, minBuyIn - 1 - account().chips, { silent: true });
  g.user.chips = account().chips;
  await app.tap('room_menu_btn');
  await app.tap('btn_switch');
  await app.tap('btn_green');
  await app.until(() => g.ludraLoginResponse !== undefined && g.ludraLoginResponse.tid !== tid);
  expect(g.ludraLoginResponse!.minBuyIn).toBeLessThan(minBuyIn);
  await app.until(() => g.isSelfSit === true);
});
