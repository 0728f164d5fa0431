/*
 * Lets a dice table play for 75 seconds, opens the past results and leaves two later steps to the
 * clock.
 */
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = [0.8, 2.4, 4.2];

/** Past results, then who stands around, then the jackpot's window. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'diceHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.run(75);
  await app.tap('room_trend_btn');
  // Both timers count from the end of `show`: the picture at 0.8 comes before them, 2.4 between
  // them and 4.2 after both.
  app.clock.after(1000, () => void app.tap('menu_cover').then(() => app.tap('room_not_seat_btn')));
  app.clock.after(3000, () => g.ui.showWindow('PotRecord'));
}
