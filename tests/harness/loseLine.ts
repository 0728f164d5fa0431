import { expect } from 'vitest';
import type { World } from './World';

/** The connection breaks at a table, which says so, and comes back after two seconds. */
export async function loseLine(app: World): Promise<void> {
  app.host.cut();
  await app.run(2);
  expect(app.visible('mini_loading')).toBe(true);
  app.host.restore();
  await app.until(() => !app.visible('mini_loading'), 20);
}
