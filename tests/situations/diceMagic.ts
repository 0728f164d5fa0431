import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.6;

/** The dealer has a word for a tip, and there are things to throw at her. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'diceHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.run(12);
  await app.tap('room_heart_btn');
  await app.run(2.3);
  await app.tap('dealer_button');
}
