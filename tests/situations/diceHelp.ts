import type { World } from '../harness/World';
import { openHelp } from './help';

export const at = [0.5, 1.5, 2.5, 3.5];

/** How the dice game is played, what can be bet on, what it pays, and an example. */
export async function show(app: World): Promise<void> {
  await openHelp(app, 'DiceHundred');
  ['Bet', 'Proporsi', 'Perhitungan'].forEach((tab, i) => {
    app.clock.after(1000 * (i + 1), () => void app.tap(app.saying(tab)));
  });
}
