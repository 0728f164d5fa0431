import type { World } from '../harness/World';
import { show as showProfile } from './otherProfile';

export const at = 1;

/** The picture of a friend, large. */
export async function show(app: World): Promise<void> {
  await showProfile(app);
  await app.tap('player_card/portrait/head');
  await app.appears('BigHeadView');
}
