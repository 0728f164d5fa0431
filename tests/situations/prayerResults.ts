import type { World } from '../harness/World';
import * as prayer from './prayer';

/** A new level has been celebrated before. */
export const at = 5.5;

export async function show(app: World): Promise<void> {
  await prayer.show(app);
  await app.run(1);
  await app.tap('btn_pray10');
  await app.appears('HajraResultView', 60);
}
