/*
 * Checks from which slot each tile comes, with a full arrangement and a shorter one.
 */
import { expect, test } from 'vitest';
import { arrangementSources } from './arrangementSources';

test('tiles move to where the arrangement wants them', () => {
  expect(arrangementSources([0x01, 0x12, 0x23, 0x34], [0x23, 0x12, 0x01, 0x34])).toEqual([2, 1, 0, 3]);
  // Slot 3 has no arranged tile and keeps itself.
  expect(arrangementSources([0x01, 0x12, 0x23, 0x00], [0x12, 0x01, 0x23])).toEqual([1, 0, 2, 3]);
});
