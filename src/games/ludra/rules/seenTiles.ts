import { bottomPips, type Tile, topPips } from '../../../shared/domino';

/** For each number the other halves of its tiles that have been seen. */
export function seenTiles(tiles: readonly Tile[]): Set<number>[] {
  const seen = Array.from({ length: 7 }, () => new Set<number>());
  for (const tile of tiles) {
    seen[topPips(tile)]?.add(bottomPips(tile));
    seen[bottomPips(tile)]?.add(topPips(tile));
  }
  return seen;
}
