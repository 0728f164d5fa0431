/*
 * Opens a transfer from the safe with two past transfers already in place, types the recipient on
 * the keypad and moves on to the amount.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openSafe } from './coffer';

export const at = 0.5;

/** Another player's id is typed, the amount comes next. */
export async function show(app: World): Promise<void> {
  await openSafe(app);
  const transferHistory = [
    { dstUid: 100_208, transferChips: 25_000_000, time: app.clock.now() / 1000 },
    { dstUid: 100_017, transferChips: 1_200_000, time: app.clock.now() / 1000 - 90_000 },
  ];
  g.user.safeBox!.transferHistory = transferHistory;
  g.ui.showWindow('CofferTransfer');
  await app.appears('CofferTransfer');
  await app.tap('CofferTransfer/BaseWindow/content_node/window_bg/uid');
  // The digits follow the tap on the uid field, which has to come first.
  for (const digit of '100208') await app.tap(`keypad/${digit}`);
  await app.tap('CofferTransfer/BaseWindow/content_node/window_bg/amount');
}
