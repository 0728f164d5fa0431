import { expect, test } from 'vitest';
import { startCore } from '../../tests/harness/startCore';
import { tableTypes } from '../protocol/gameFacts';
import { PACKAGE_NAMES } from '../shared/packages';
import { g } from './context';
import { isSupported } from './games';

test.each([
  [PACKAGE_NAMES.VINDLE, [true, false]],
  [PACKAGE_NAMES.ORVEL, [false, true]],
  // plays like the first edition
  [PACKAGE_NAMES.H5_LUDRA, [false, true]],
])('%s leads to the tables it has', (packageName, expected) => {
  startCore();
  g.package = packageName;
  g.func.setPackageName();
  expect([tableTypes.VINDLE_NORMAL, tableTypes.DICE_HUNDRED].map(isSupported)).toEqual(expected);
});
