import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 0.5;

/** The safe box wants to see a new password twice. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(0.5);
  g.ui.showWindow('CofferDialog', { data: 'CofferChangePwd', pwd: '123456' });
  await app.appears('CofferDialog');
}
