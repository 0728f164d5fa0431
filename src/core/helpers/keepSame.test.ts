import { expect, test } from 'vitest';
import { keepSame } from './keepSame';

test('what still says the same at its place is still the same thing', () => {
  const before = { left: 5, people: [{ name: 'Andi' }, { name: 'Budi' }] };
  expect(keepSame(before, structuredClone(before))).toBe(before);
  const now = { left: 4, people: [{ name: 'Andi' }, { name: 'Nyoman' }, { name: 'Budi' }] };
  const kept = keepSame(before, now);
  expect(kept).toEqual(now);
  expect(kept.people[0]).toBe(before.people[0]);
  expect(before.people).toHaveLength(2);
});

test.each([
  [{ a: 1 }, { a: 1, b: undefined }],
  [[1, 2], [1]],
  [{ 0: 1 }, [1]],
  [undefined, { a: 1 }],
  [{ a: 1 }, null],
])('%j becomes %j', (before, now) => {
  expect(keepSame<unknown>(before, now)).toStrictEqual(now);
});
