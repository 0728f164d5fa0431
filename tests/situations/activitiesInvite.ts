import { bringFriends } from '../harness/bringFriends';
import type { World } from '../harness/World';
import { openActivity } from './activities';

export const at = 1;

/** A player whose first three friends have come. */
export async function show(app: World): Promise<void> {
  await openActivity(app, 'Bonus Main', 6);
  bringFriends(app, 3);
  await app.drag('left_list_view', 0, 400);
  await app.run(1);
  await app.tap(app.saying('Ajak Teman'));
}
