import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

/** Checks or calls to the end, and stops when tiles are arranged. */
export async function toArranging(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'korrin', { player: { name: 'Budi Santoso Wijaya', gender: 'm' }, chips: 128_500_000 });
  while (!app.visible('ConfirmBtn')) {
    await app.until(() => app.visible('btn_call') || app.visible('ConfirmBtn'), 90);
    if (app.visible('btn_call')) await app.tap('btn_call');
  }
}

export const at = 1;

export const show = toArranging;
