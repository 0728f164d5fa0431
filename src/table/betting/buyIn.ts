/** What a table takes as a buy-in, and what the player has. */
export interface BuyInLimits {
  minBuyIn: number;
  maxBuyIn: number;
  chips: number;
}

/** The slider runs from 0 to the largest buy-in; it starts in the middle or where the player's chips end. */
export function firstPosition({ maxBuyIn, chips }: BuyInLimits): number {
  return Math.min(0.5, chips / maxBuyIn);
}

/** Where a dragged slider comes to rest: never beyond the player's own chips. */
export function restingPosition(position: number, { maxBuyIn, chips }: BuyInLimits): number {
  return Math.round(maxBuyIn * position) > chips ? chips / maxBuyIn : position;
}

export function buyInAt(position: number, { minBuyIn, maxBuyIn }: BuyInLimits): number {
  return Math.max(minBuyIn, Math.round(maxBuyIn * position));
}

export function lessBuyIn(buyIn: number, { minBuyIn }: BuyInLimits): number {
  return Math.max(minBuyIn, buyIn - 2 * minBuyIn);
}

export function moreBuyIn(buyIn: number, { minBuyIn, maxBuyIn, chips }: BuyInLimits): number {
  const step = buyIn > minBuyIn ? 2 * minBuyIn : minBuyIn;
  return Math.min(buyIn + step, maxBuyIn, chips);
}
