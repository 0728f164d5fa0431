export interface Place {
  x: number;
  y: number;
}

const SIDE_POTS: readonly Place[] = [
  { x: -60, y: 124 },
  { x: 60, y: 124 },
  { x: -170, y: 124 },
  { x: 170, y: 124 },
  { x: -280, y: 91 },
  { x: 280, y: 91 },
];
export const SIDE_POTS_MID: Place = { x: 0, y: 124 };

/** Where the pots stand when a snapshot rebuilds the table. */
export function restoredPotPlaces(count: number): Place[] {
  return placesOf(count, 0);
}

/** Where collected pots are laid out; an odd number is shifted, so that the row looks centred. */
export function collectedPotPlaces(count: number): Place[] {
  return placesOf(count, count % 2 === 1 ? 60 : 0);
}

function placesOf(count: number, shift: number): Place[] {
  if (count === 1) return [SIDE_POTS_MID];
  return Array.from({ length: count }, (_, i) => {
    // There is room for six; further ones lie on the last.
    const { x, y } = SIDE_POTS[Math.min(i, SIDE_POTS.length - 1)]!;
    return { x: x + shift, y };
  });
}
