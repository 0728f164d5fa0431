/*
 * Opens the tasks and taps the group titled Tugas biasa once its text is there.
 */
import type { World } from '../harness/World';
import { show as openTasks } from './tasks';

export const at = 1;

export async function show(app: World): Promise<void> {
  await openTasks(app);
  await app.reads('Tugas biasa');
  await app.run(0.5);
  await app.tap(app.saying('Tugas biasa'));
}
