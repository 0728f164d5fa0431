import type { World } from '../harness/World';
import { openHelp } from './help';

export const at = [0.5, 1.5];

/** How the hundred-player Korrin game is played, and what opens its jackpot. */
export async function show(app: World): Promise<void> {
  await openHelp(app, 'KorrinHundred');
  app.clock.after(1000, () => void app.tap(app.saying('Pot')));
}
