/** Gives numbers from 0 (included) to 1 (excluded). */
export type Random = () => number;

/** A small, fast, seedable source; the same seed gives the same run. */
export function seededRandom(seed: number): Random {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let t = state;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

/** The app's random source. Tests replace it before the app starts. */
export let random: Random = Math.random;

export function useRandom(next: Random): void {
  random = next;
}

/** A whole number from `low` to `high`, both included. */
export function randomInt(low: number, high: number, source: Random = random): number {
  return low + Math.floor(source() * (high - low + 1));
}

export function pick<T>(list: readonly T[], source: Random = random): T {
  return list[Math.floor(source() * list.length)]!;
}

/** The more an entry weighs (in whole numbers), the more often it comes. */
export function pickWeighted<T extends { weight: number }>(list: readonly T[], source: Random = random): T {
  let ticket = Math.floor(source() * list.reduce((sum, { weight }) => sum + weight, 0));
  return list.find(({ weight }) => {
    ticket -= weight;
    return ticket < 0;
  })!;
}

/** A shuffled copy. */
export function shuffled<T>(list: readonly T[], source: Random = random): T[] {
  const result = [...list];
  for (let i = result.length - 1; i > 0; i--) {
    const j = Math.floor(source() * (i + 1));
    [result[i], result[j]] = [result[j]!, result[i]!];
  }
  return result;
}
