const MILLION = 1_000_000;
/** From how many chips on the next larger pile stands for them. */
const STEPS = [0.1, 0.2, 0.5, 1, 3, 10, 15, 40, 100, 200].map((millions) => millions * MILLION);

export const LARGEST_PILE = STEPS.length + 1;

/** More chips look like more, and the same amount looks the same wherever it is shown: 1 to 11. */
export const pileSize = (chips: number): number => STEPS.filter((least) => chips >= least).length + 1;

/** The path of a pile's picture, as operators name it. */
export const pilePath = (size: number): string => `payment/payment_chips_${String(size).padStart(2, '0')}`;
