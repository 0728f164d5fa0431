/** One domino tile: the top half's pips in the high four bits, the bottom half's in the low four. */
export type Tile = number;

export const topPips = (tile: Tile): number => tile >> 4;
export const bottomPips = (tile: Tile): number => tile & 0x0f;
export const isTile = (byte: number): boolean => topPips(byte) <= 6 && bottomPips(byte) <= 6;
export const pipsOf = (tile: Tile): number => topPips(tile) + bottomPips(tile);
export const hasPips = (tile: Tile, pips: number): boolean => topPips(tile) === pips || bottomPips(tile) === pips;
export const isDouble = (tile: Tile): boolean => topPips(tile) === bottomPips(tile);

/** The 28 tiles of a double-six set, the smaller half on top. */
export const doubleSixSet: readonly Tile[] = Array.from({ length: 7 }, (_, top) =>
  Array.from({ length: 7 - top }, (_, step) => (top << 4) | (top + step)),
).flat();

/** The ends of a line of tiles. */
export const LineEnd = { HEAD: 0, TAIL: 1 } as const;

/** A tile as it lies in a line: its pips towards the head and towards the tail, and the end at which it was laid. */
export interface LaidTile {
  card: Tile;
  head: number;
  tail: number;
  pos: number;
}

/**
 * The ways a tile can be laid at the open ends of a line, its matching half towards the line: none, one, or one at each
 * end. The first tile begins a line at its head.
 */
export function waysToLay(card: Tile, ends?: { head: number; tail: number }): LaidTile[] {
  const [top, bottom] = [topPips(card), bottomPips(card)];
  if (!ends) return [{ card, head: top, tail: bottom, pos: LineEnd.HEAD }];
  const { head, tail } = ends;
  const beyond = (inner: number) => (top === inner ? bottom : top);
  return [
    ...(hasPips(card, head) ? [{ card, head: beyond(head), tail: head, pos: LineEnd.HEAD }] : []),
    ...(hasPips(card, tail) ? [{ card, head: tail, tail: beyond(tail), pos: LineEnd.TAIL }] : []),
  ];
}
