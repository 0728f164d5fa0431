import { bringFriends } from '../harness/bringFriends';
import type { World } from '../harness/World';
import { openActivity, openLowerActivity } from './activities';

export const at = 1;

/** A player whose first three friends have come. */
export async function show(app: World): Promise<void> {
  await openActivity(app, 'Bonus Main', 6);
  bringFriends(app, 3);
  await openLowerActivity(app, 'Ajak Teman');
}
