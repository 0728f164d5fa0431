/*
 * Seats a player with a long name and 987,654,321,987 chips at a Ludra table, then waits, up to
 * 60, until no window is inside.
 */
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.5;

export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', {
    player: { name: 'Muhammad Wijayakusuma Ningrat', gender: 'm' },
    chips: 987_654_321_987,
  });
  await app.until(() => !g.ui.window.getIsInside(), 60);
}
