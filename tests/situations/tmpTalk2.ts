import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import type { World } from '../harness/World';
import { show as openTable } from './ludraTable';
export const at = 0.6;
export async function show(app: World): Promise<void> {
  await openTable(app);
  for (const { uid } of g.ludraLoginResponse?.sitDownPlayers ?? [])
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid, message: 'Sudah pasti kali ini aku menang' });
}
