import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { show as showTour } from './vindleTour';

export const at = 0.8;

/** The tour points at a room. */
export async function show(app: World): Promise<void> {
  await showTour(app);
  await app.tap('lobby_entry2');
  await app.reads(g.lang.getContent('noviceGuide.clickTableListEntryTips'));
  await app.tap('btn_green');
}
