import { expect, it } from 'vitest';
import { isInArray, uniqueObjArray } from './lists';

it.each([
  [[1, 2], 2, true, true],
  [[1, 2], '2', true, false],
  [[1, 2], '2', false, true],
  [['', 1], 0, false, false],
  ['12', 1, false, false],
])('finds in %j the value %j (strict: %s): %s', (list, value, strict, found) => {
  expect(isInArray(list, value, strict)).toBe(found);
});

it('keeps the first of equal records, in order', () => {
  const [first, other, twin] = [{ id: 1 }, { id: 2 }, { id: 1 }];
  const unique = uniqueObjArray([first, other, twin]);
  expect(unique).toEqual([first, other]);
  expect(unique[0]).toBe(first);
});
