import { expect, it } from 'vitest';
import { formatDate } from './formatDate';

const morning = new Date(2024, 0, 3, 9, 5, 7, 42);
const evening = new Date(2024, 10, 30, 21, 15, 0);

it.each([
  ['yyyy/MM/dd hh:mm', morning, '2024/01/03 09:05'],
  ['MM-dd-hh-mm', evening, '11-30-21-15'],
  ['yy.M.d h:m:s.S', morning, '24.1.3 9:5:7.42'],
  ['q', evening, '4'],
  ['dd dd', morning, '03 dd'],
])('writes %s', (pattern, date, text) => {
  expect(formatDate(pattern, date)).toBe(text);
  expect(formatDate(pattern, date.getTime())).toBe(text);
});
