/** The place of the chip to bet with: the chosen one, or the next smaller one that can be paid. None when all are too dear. */
export function affordableChip(values: readonly number[], chosen: number, chips: number): number | undefined {
  for (let place = Math.min(chosen, values.length - 1); place >= 0; place--) if (values[place]! <= chips) return place;
  return undefined;
}
