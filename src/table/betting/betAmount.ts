import { formatBigInt, formatThousands } from '../../shared/amounts';

/** Chips on the table: 9,500 in full, 12.3K from ten thousand on. */
export function betAmount(chips: number): string {
  return chips < 10_000 ? formatThousands(chips) : formatBigInt(chips, 1);
}
