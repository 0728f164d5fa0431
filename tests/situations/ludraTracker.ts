import { touchInput } from '../../src/engine';
import type { World } from '../harness/World';
import { show as showMid } from './ludraMid';

export const at = 0.4;

/** A finger rests on a number of the tile counter: which of its tiles have been seen? */
export async function show(app: World): Promise<void> {
  await showMid(app);
  await app.run(0.8);
  const { x, y } = app.find('room_count_card_node6').toWorld();
  touchInput.begin(1, x, y);
}
