import type { Tile } from '../../../shared/domino';

/** The seats in the order they get their tiles: round the table from the banker. */
export function dealOrder(seatIds: readonly number[], bankerSeatId: number): number[] {
  const ascending = [...seatIds].sort((a, b) => a - b);
  const first = Math.max(0, ascending.indexOf(bankerSeatId));
  return [...ascending.slice(first), ...ascending.slice(0, first)];
}

/** For each slot of an arrangement the slot its tile comes from; a tile that isn't held keeps the slot as it is. */
export function arrangementSources(held: readonly Tile[], arranged: readonly Tile[]): number[] {
  return held.map((_, slot) => {
    const from = held.indexOf(arranged[slot]!);
    return from < 0 ? slot : from;
  });
}
