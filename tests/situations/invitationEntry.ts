/*
 * Builds on the invitation window: taps 'Tukar bonus' and types 2, 7, 1 on the keypad.
 */
import type { World } from '../harness/World';
import * as invitation from './invitation';

export const at = 1;

export async function show(app: World): Promise<void> {
  await invitation.show(app);
  await app.run(1);
  await app.tap(app.saying('Tukar bonus'));
  for (const key of ['2', '7', '1']) await app.tap(`keypad/${key}`);
}
