import { cutDecimals, shiftPoint } from './decimal';

const UNITS = [
  { letter: 'T', zeros: 12 },
  { letter: 'B', zeros: 9 },
  { letter: 'M', zeros: 6 },
  { letter: 'K', zeros: 3 },
] as const;

/** Above this, players read an amount by its unit letter, up to it by its digits. */
const SHORT_FORM_ABOVE = 1_000_000;

/**
 * Chips with a unit letter, never rounded up: 1999999 reads 1.99M. Amounts below 1000 (and negative ones) stay plain.
 * The unit "K" counts in thousands whatever the size; any other given unit is only appended.
 */
export function formatBigInt(value: number | string, decimals = 2, unit = ''): string {
  const amount = Number(value) || 0;
  if (unit === 'K') return `${cutDecimals(shiftPoint(amount, -3), decimals)}K`;
  if (unit) return `${cutDecimals(amount, decimals)}${unit}`;
  const size = UNITS.find(({ zeros }) => amount >= 10 ** zeros);
  return `${cutDecimals(shiftPoint(amount, -(size?.zeros ?? 0)), decimals)}${size?.letter ?? ''}`;
}

/** The first amount in a text that was written like this: "10M Chip" names ten millions. */
export function amountIn(words: string): number {
  const [, digits, letter] = /([\d.]+)([KMBT]?)/.exec(words) ?? [];
  const { zeros = 0 } = UNITS.find((unit) => unit.letter === letter) ?? {};
  return shiftPoint(Number(digits ?? 0), zeros);
}

/** 1234567 reads 1,234,567. */
export function formatThousands(value: number | string | undefined): string {
  return String(value || 0).replace(/\B(?=(\d{3})+$)/g, ',');
}

/** An amount as most windows show it. */
export function formatAmount(value: number, decimals?: number): string {
  return value > SHORT_FORM_ABOVE ? formatBigInt(value, decimals) : formatThousands(value);
}

/** 0.5 reads 50%. */
export function toPercent(ratio: number, decimals = 0): string {
  const rounded = Math.round(shiftPoint(ratio, decimals + 2));
  return `${shiftPoint(rounded, -decimals).toFixed(decimals)}%`;
}
