/*
 * Checks that each piece splits at its first "=", stays undecoded, and drops out without a name.
 */
import { expect, it } from 'vitest';
import { parseAddress } from './pageAddress';

it.each([
  ['https://play.example.com/?uid=123&lang=x', { uid: '123', lang: 'x' }],
  ['https://play.example.com/?=1&uid&edition=korrin=%20', { edition: 'korrin=%20' }],
  ['', {}],
])('reads %s', (address, options) => {
  expect(parseAddress(address)).toEqual(options);
});
