import type { World } from '../harness/World';
import { toArranging } from './korrinHand';

/** Hands lie open, the first pot is on its way. */
export const at = 2.3;

export async function show(app: World): Promise<void> {
  await toArranging(app);
  await app.tap('ConfirmBtn');
  await app.until(() => !app.visible('korrin_seat_arrange_card_dot'), 12);
}
