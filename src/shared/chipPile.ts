const MILLION = 1_000_000;
/** From how many chips on the next larger pile stands for them. */
const STEPS = [2, 5, 10, 20, 50, 100].map((millions) => millions * MILLION);

export const LARGEST_PILE = STEPS.length + 1;

/** More chips look like more: 1 to 7. */
export const pileSize = (chips: number): number => STEPS.filter((least) => chips >= least).length + 1;
