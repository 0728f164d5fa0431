/*
 * Checks which text `phoneProblem` picks for pairs of typed numbers, and that good pairs give
 * none.
 */
import { expect, test } from 'vitest';
import { phoneProblem } from './phoneNumber';

test.each([
  ['', '', 'exchangeShop.enterPhoneCode'],
  ['  ', '', 'exchangeShop.enterPhoneCode'],
  ['0812345', '0812345', 'exchangeShop.enterFullPhoneCode'],
  ['0812 call me', '0812 call me', 'exchangeShop.enterFullPhoneCode'],
  ['0812345678901234', '0812345678901234', 'exchangeShop.enterFullPhoneCode'],
  ['08123456', '08123457', 'exchangeShop.enterPhoneCodeInconformity'],
  ['08123456', '08123456', undefined],
  ['+62 812-3456-7890', '+6281234567890', undefined],
])('"%s", then "%s": %s', (first, second, problem) => {
  // With 8 as the shortest, 7 digits are too few and 16 exceed the upper limit of 15.
  expect(phoneProblem(first, second, 8)).toBe(problem);
});
