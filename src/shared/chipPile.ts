const MILLION = 1_000_000;
/** From how many chips on the next larger pile stands for them. */
const STEPS = [0.1, 0.2, 0.5, 1, 3, 10, 30, 100].map((millions) => millions * MILLION);

export const LARGEST_PILE = STEPS.length + 1;

/** More chips look like more, and the same amount looks the same wherever it is shown: 1 to 9. */
export const pileSize = (chips: number): number => STEPS.filter((least) => chips >= least).length + 1;
