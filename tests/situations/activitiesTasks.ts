/*
 * Plays forty hands before the activity center opens, then scrolls down to Tugas Mingguan.
 */
import type { World } from '../harness/World';
import { openActivity, openLowerActivity } from './activities';

export const at = 1;

export async function show(app: World): Promise<void> {
  await openActivity(app, 'Bonus Main', 40);
  await openLowerActivity(app, 'Tugas Mingguan');
}
