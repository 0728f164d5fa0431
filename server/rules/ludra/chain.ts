import { isDouble, type LaidTile, LineEnd, type Tile } from '../../../src/shared/domino';

/** The numbers to which a tile can be laid; none before the first. The chain stands in the order in which it was laid. */
export function openEnds(chain: readonly LaidTile[]): { head: number; tail: number } | undefined {
  if (chain.length === 0) return undefined;
  const head = chain.findLast(({ pos }) => pos === LineEnd.HEAD) ?? chain[0]!;
  const tail = chain.findLast(({ pos }) => pos === LineEnd.TAIL) ?? chain[0]!;
  return { head: head.head, tail: tail.tail };
}

/**
 * What the last tile multiplies the stake by: 2 when it fitted one end and 4 when it fitted both, one more for a
 * double. A blocked line counts once.
 */
export function endOddsOf(fitted: number, tile: Tile): number {
  return (fitted > 1 ? 4 : 2) + (isDouble(tile) ? 1 : 0);
}
export const BLOCKED_ODDS = 1;
