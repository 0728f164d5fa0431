import type { World } from '../harness/World';
import * as snowFair from './snowFair';

export const at = 8;

/** The boxes are shut and mixed, and time runs. */
export async function show(app: World): Promise<void> {
  await snowFair.show(app);
  await app.run(1);
  await app.tap('btn_ball2');
  await app.reads('Lempar ke satu rak!');
}
