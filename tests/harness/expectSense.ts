import { expect } from 'vitest';
import type { World } from './World';

/** Nothing on the screen shows that something wasn't there. */
export const expectSense = (app: World): void =>
  expect(app.texts().filter((text) => /undefined|NaN|null|Infinity|\[object/.test(text))).toEqual([]);
