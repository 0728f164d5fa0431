import { pile } from './money';
import { crown, spark, star } from './ornaments';
import { at } from './svg';
import { title } from './text';

/** Light, middle, dark; gold, silver and bronze. */
const METALS = [
  ['#FFE79A', '#F5B02E', '#9C5217'],
  ['#F6F1FA', '#C9BCD8', '#75648E'],
  ['#F7C09A', '#CE7A45', '#7A3A1A'],
] as const;

/** For the first three of a ranking. */
export function medal(place: number): string {
  const [light, middle, dark] = METALS[place - 1]!;
  return (
    '<path d="M-13 -22H-3L3 -4H-8Z" fill="#E23B4E"/><path d="M13 -22H3L-3 -4H8Z" fill="#B3243F"/>' +
    `<circle cy="5" r="17" fill="${dark}"/><circle cy="4" r="15.5" fill="${middle}"/>` +
    `<circle cy="4" r="12" fill="${light}"/>${title(String(place), 0, 4, 19, { fill: dark })}`
  );
}

const PILES = [9, 9, 9, 9, 9, 8, 7, 6] as const;
const GEMS = [() => at(0, -18, crown(), 0.26), () => at(0, -18, star(10)), () => spark(14, -16, 10)];

/** Chips of a prize, from the greatest to the smallest. */
export const prizeHeap = (tier: number): string => at(0, 5, pile(PILES[tier]!, 0.55)) + (GEMS[tier]?.() ?? '');
