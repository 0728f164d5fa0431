/*
 * Checks that `fill` escapes values for rich text while `fillPlain` leaves them as they are.
 */
import { expect, it } from 'vitest';
import { fill, fillPlain } from './fill';

// "$&" isn't read as a replacement pattern because the replacer is a function, and {toString}
// stays because only own members count as values.
it.each([
  ['<b>{name}</b> menang', { name: '<size=90>Budi & Sari' }, '<b>&lt;size=90&gt;Budi &amp; Sari</b> menang'],
  ['{times} putaran: {used}/{times}', { times: 3, used: 1 }, '3 putaran: 1/3'],
  ['{name}: {chips}', { name: '{chips}', chips: '5K' }, '{chips}: 5K'],
  ['Minimal {}', { '': '$&K' }, 'Minimal $&amp;K'],
  ['{name} dan {toString}', {}, '{name} dan {toString}'],
])('fills the rich text %s', (template, values, text) => {
  expect(fill(template, values as Record<string, string>)).toBe(text);
});

it('leaves signs alone in a plain label', () => {
  expect(fillPlain('{name}', { name: 'Budi & <3' })).toBe('Budi & <3');
});
