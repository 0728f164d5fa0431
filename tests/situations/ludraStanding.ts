import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 1;

/** The player has stood up and looks on; free chairs ask to be taken. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.run(0.3);
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  await app.until(() => !g.isSelfSit);
}
