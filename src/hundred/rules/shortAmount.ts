import { formatBigInt } from '../../shared/amounts';

const SHORT_FROM = 100_000;

/** An amount on chips and on the felt: a small one keeps its digits. */
export const shortAmount = (amount: number): string => (amount < SHORT_FROM ? String(amount) : formatBigInt(amount));
