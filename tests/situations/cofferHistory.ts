/*
 * Goes on from the transfer window to its record and waits until an entry appears.
 */
import type { World } from '../harness/World';
import { show as openTransfer } from './cofferTransfer';

export const at = 0.5;

/** What was sent to whom. */
export async function show(app: World): Promise<void> {
  await openTransfer(app);
  await app.tap('btn_record');
  await app.appears('TransferHistoryItem');
}
