/*
 * Sits down at a ludra table, stands up again and opens the ticket tasks from the button there.
 */
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 1;

/** The tasks for exchange tickets, at a table. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', { chips: 100_000_000 });
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  // Standing up gets half a second before the button is tapped.
  await app.run(0.5);
  await app.tap('exchange_tesk_btn');
  await app.appears('btn_task');
}
