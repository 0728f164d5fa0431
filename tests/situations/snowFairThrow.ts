import type { World } from '../harness/World';
import * as snowFair from './snowFair';

export const at = 2.9;

/** A large snowball on its way to a shelf. */
export async function show(app: World): Promise<void> {
  await snowFair.show(app);
  await app.run(1);
  await app.tap('btn_ball2');
  await app.reads('Lempar ke satu rak!');
  await app.tap('btn_box');
}
