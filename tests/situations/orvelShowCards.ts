import type { World } from '../harness/World';
import { show as play } from './orvelPlay';

export const at = 0.9;

/** He has folded and shows at the end what he had. */
export async function show(app: World): Promise<void> {
  await play(app);
  await app.tap('btn_fold');
  await app.until(() => app.visible('btn_showcard'), 120);
  await app.run(0.6);
  await app.tap('btn_showcard');
}
