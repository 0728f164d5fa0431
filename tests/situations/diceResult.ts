/*
 * Bets at a dice table and hands over half a second after betting has closed.
 */
import { director } from '../../src/engine';
import { betOn, takesBets } from '../harness/hundredPlayer';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = [0.2, 0.8, 1.6, 3.5, 5, 7];

/** The dice are uncovered, and the chips find their owners. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'diceHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await betOn(app, 0, 1, 12, 24, 25);
  // Waiting for the close rather than a fixed time ties all six pictures to the same point of the
  // hand.
  await app.until(() => !takesBets(app), 30);
  await app.run(0.5);
}
