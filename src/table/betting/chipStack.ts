const MAX_CHIPS = 6;
const PICTURES = 6;

/** 5, 2 and 1 times every power of ten, from 5 000 000 000 000 down. */
const denominations = Array.from({ length: 13 }, (_, i) => [5, 2, 1].map((value) => value * 10 ** (12 - i))).flat();

export interface StackChip {
  value: number;
  /** Which of the six chip pictures. */
  picture: number;
}

/** The chips that stand for an amount, the largest first; what six chips can't show is left out. */
export function chipStack(amount: number): StackChip[] {
  const chips: StackChip[] = [];
  let rest = amount;
  denominations.forEach((value, place) => {
    while (rest >= value && chips.length < MAX_CHIPS) {
      chips.push({ value, picture: place % PICTURES });
      rest -= value;
    }
  });
  return chips;
}
