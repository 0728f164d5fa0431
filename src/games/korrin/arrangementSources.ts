import type { Tile } from '../../shared/domino';

/** For each slot of an arrangement the slot its tile comes from; a tile that isn't held keeps the slot as it is. */
export function arrangementSources(held: readonly Tile[], arranged: readonly Tile[]): number[] {
  return held.map((_, slot) => {
    const from = held.indexOf(arranged[slot]!);
    return from < 0 ? slot : from;
  });
}
