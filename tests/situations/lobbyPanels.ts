import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 0.8;

/** The free-chips panel is open. */
export async function show(app: World): Promise<void> {
  await openLobby(app, { novicePack: [{ status: 2 }, { status: 0 }] });
  // today's pack is taken, and doesn't greet him
  g.user.redDot.novicePack = 0;
  await app.run(2);
  await app.tap('lobby_freechips_btn');
}
