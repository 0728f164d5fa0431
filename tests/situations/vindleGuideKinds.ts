import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

export const at = 0.1;

/** The last page of the introduction. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('VindleGuideView');
  await app.appears('btn_start');
  await app.run(0.5);
  await app.tap('btn_start');
  await app.tap('btn_next');
}
