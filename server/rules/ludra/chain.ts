import { bottomPips, isDouble, type Tile, topPips } from '../../../src/shared/domino';

/** The tiles on the table, as a line with two open ends. */
export interface ChainLink {
  card: Tile;
  /** Pips of the half that faces the head end, and of the one that faces the tail end. */
  head: number;
  tail: number;
  /** The end at which it was laid: 0 head, 1 tail. */
  pos: number;
}

export const HEAD = 0;
export const TAIL = 1;

/** The numbers to which a tile can be laid; none before the first. */
export function openEnds(chain: readonly ChainLink[]): { head: number; tail: number } | undefined {
  if (chain.length === 0) return undefined;
  const head = chain.findLast((link) => link.pos === HEAD) ?? chain[0]!;
  const tail = chain.findLast((link) => link.pos === TAIL) ?? chain[0]!;
  return { head: head.head, tail: tail.tail };
}

export const has = (tile: Tile, pips: number): boolean => topPips(tile) === pips || bottomPips(tile) === pips;

/** The ends at which a tile may be laid. The first tile begins the line at its head. */
export function fittingEnds(chain: readonly ChainLink[], tile: Tile): number[] {
  const ends = openEnds(chain);
  if (!ends) return [HEAD];
  return [...(has(tile, ends.head) ? [HEAD] : []), ...(has(tile, ends.tail) ? [TAIL] : [])];
}

/** The tile as it lies when it is laid at that end; its matching half faces the line. */
export function linkAt(chain: readonly ChainLink[], tile: Tile, pos: number): ChainLink {
  const ends = openEnds(chain);
  const [top, bottom] = [topPips(tile), bottomPips(tile)];
  if (!ends) return { card: tile, head: top, tail: bottom, pos: HEAD };
  if (pos === HEAD) {
    const inner = ends.head;
    return { card: tile, head: top === inner ? bottom : top, tail: inner, pos };
  }
  const inner = ends.tail;
  return { card: tile, head: inner, tail: top === inner ? bottom : top, pos };
}

/**
 * What the last tile multiplies the stake by: 2 when it fitted one end and 4 when it fitted both, one more for a
 * double. A blocked line counts once.
 */
export function endOddsOf(fitted: number, tile: Tile): number {
  return (fitted > 1 ? 4 : 2) + (isDouble(tile) ? 1 : 0);
}
export const BLOCKED_ODDS = 1;
