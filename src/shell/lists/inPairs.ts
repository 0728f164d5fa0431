import { keepSame } from '../../core/helpers/keepSame';

/** For a list that shows two side by side. Pairs that say what they said before are the ones of before, and keep their rows. */
export function inPairs<T extends object>(records: readonly T[], before: readonly (readonly T[])[]): (readonly T[])[] {
  const pairs = Array.from({ length: Math.ceil(records.length / 2) }, (_, i) => records.slice(2 * i, 2 * i + 2));
  return keepSame(before, pairs);
}
