import { expect } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import type { World } from './World';

/** Seconds until chips and cards lie where they belong. */
const SETTLING = 3.5;

/**
 * What is seen at the table is what a player sees who comes to it now: the server's picture of it gives the same. Not
 * between two hands, when the end of one is still being shown.
 */
export async function expectTruth(app: World, look: () => unknown): Promise<void> {
  app.operatorClock.rest();
  await app.run(SETTLING);
  const before = look();
  g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  await app.run(SETTLING);
  expect(look()).toEqual(before);
  app.operatorClock.wake();
}
