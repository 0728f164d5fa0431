import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { show as showRoom } from './vindleTourRoom';

export const at = 0.8;

/** The lesson is over; the tour leads out of the rooms again. */
export async function show(app: World): Promise<void> {
  await showRoom(app);
  await app.tap('VindleNewGuideNode/room_btn0');
  await app.appears('VindleGuideView');
  await app.tap('btn_close');
  await app.reads(g.lang.getContent('noviceGuide.clickTableListReturnTips'));
}
