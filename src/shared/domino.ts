/** One domino tile: the top half's pips in the high four bits, the bottom half's in the low four. */
export type Tile = number;

export const topPips = (tile: Tile): number => tile >> 4;
export const bottomPips = (tile: Tile): number => tile & 0x0f;
export const isTile = (byte: number): boolean => topPips(byte) <= 6 && bottomPips(byte) <= 6;
export const pipsOf = (tile: Tile): number => topPips(tile) + bottomPips(tile);
export const isDouble = (tile: Tile): boolean => topPips(tile) === bottomPips(tile);

/** The 28 tiles of a double-six set, the smaller half on top. */
export const doubleSixSet: readonly Tile[] = Array.from({ length: 7 }, (_, top) =>
  Array.from({ length: 7 - top }, (_, step) => (top << 4) | (top + step)),
).flat();
