import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { EditBox } from '../../src/engine';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';

test('the own profile renames the player, and counts what he plays', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', { chips: 10_000_000 });
  while (await waitForTurn(app)) await layTile(app);
  await app.appears('TotalAnim', 10);
  g.ui.window.removeAllWindow();
  const own = g.ludraLoginResponse!.player!;
  await app.tap(`seat${own.seatId}`);
  await app.appears('LudraAppProfileView');
  await app.run(0.5);
  expect(app.texts()).toContain('1');

  const box = app.find('name_box').component(EditBox);
  const rename = async (name: string) => {
    box.type(name);
    box.submit();
    await app.run(0.5);
  };
  const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
  const before = account().name;
  await rename('😀');
  await app.reads('Konten tidak boleh kosong');
  expect(account().name).toBe(before);
  await rename('Joko');
  expect(account().name).toBe('Joko');
  expect(app.text('player_card/label_name')).toBe('Joko');
});
