import { SHELVES } from './topUps';

const PRICE = 15_000;

/** Whoever buys this takes part. */
export const LUCKY_ITEM = SHELVES[0]!.products.find(({ price }) => price === PRICE)!;

export const LUCKY_PRIZE = { name: '100M Chip', prize: { chips: 100_000_000 } };
