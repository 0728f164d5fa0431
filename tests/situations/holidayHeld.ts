import type { World } from '../harness/World';
import * as holiday from './holiday';

export const at = 0.3;

/** A finger on the last box, whose panel has to stay on the display. */
export async function show(app: World): Promise<void> {
  await holiday.show(app);
  await app.run(1);
  void app.hold('LesserBairamTreasureBox7', 5);
}
