import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import type { World } from '../harness/World';
import { show as openTable } from './ludraTable';

export const at = 0.5;

/** A player finds food of the feast at the table. */
export async function show(app: World): Promise<void> {
  await openTable(app);
  await app.run(1);
  g.eventCenter.emit(TableBeanEvent.EVT_OBTAIN_LESSER_BAIRAM_PROP, { uid: g.user.uid, propId: 1, count: 1 });
}
