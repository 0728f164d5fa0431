/** Moves the decimal point of a number to the right (or left) without the rounding errors of a multiplication. */
export function shiftPoint(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

/** Cuts a number after some decimals, towards minus infinity: 1.999 is 1.99. */
export function cutDecimals(value: number, decimals: number): number {
  return shiftPoint(Math.floor(shiftPoint(value, decimals)), -decimals);
}
