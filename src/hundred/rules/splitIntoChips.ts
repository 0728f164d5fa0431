interface Pile {
  value: number;
  count: number;
}

const tallest = (piles: readonly Pile[]): Pile =>
  piles.reduce((most, pile) => (pile.count >= most.count ? pile : most));

/**
 * The chips that stand for an amount, the largest first. More than `most` are never shown: the tallest piles get lower,
 * so that every value stays in sight. What is less than the smallest chip is left out.
 */
export function splitIntoChips(
  amount: number,
  values: readonly number[],
  most: number,
  round: (count: number) => number = Math.floor,
): number[] {
  let rest = amount;
  const piles = [...values]
    .sort((a, b) => b - a)
    .map((value): Pile => {
      const count = Math.min(most, round(rest / value));
      rest %= value;
      return { value, count };
    });
  let total = piles.reduce((sum, { count }) => sum + count, 0);
  for (; total > most; total--) tallest(piles).count--;
  return piles.flatMap(({ value, count }) => Array<number>(count).fill(value));
}
