import { type Random, randomInt } from '../../src/shared/random';

/** A text that nobody guesses. */
export function drawKey(random: Random): string {
  return Array.from({ length: 32 }, () => randomInt(0, 15, random).toString(16)).join('');
}
