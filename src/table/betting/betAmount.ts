import { formatBigInt, formatThousands } from '../../shared/amounts';

/** Bets, pots and raises: 9,500 in full, 12.3K from ten thousand on. */
export function betAmount(chips: number): string {
  return chips < 10_000 ? formatThousands(chips) : formatBigInt(chips, 1);
}
