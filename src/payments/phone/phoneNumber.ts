import type { TextKey } from '../../core/lang/textKeys';

const LONGEST = 15;

/** Numbers are written with blanks and dashes; they are sent without. */
export const plainNumber = (typed: string): string => typed.replace(/[\s-]/g, '');

/** What is wrong with a number that was typed twice, as a text to show. */
export function phoneProblem(first: string, second: string, shortest: number): TextKey | undefined {
  const number = plainNumber(first);
  if (!number) return 'exchangeShop.enterPhoneCode';
  const { length } = number;
  if (!/^\+?\d+$/.test(number) || length < shortest || length > LONGEST) return 'exchangeShop.enterFullPhoneCode';
  if (number !== plainNumber(second)) return 'exchangeShop.enterPhoneCodeInconformity';
  return undefined;
}
