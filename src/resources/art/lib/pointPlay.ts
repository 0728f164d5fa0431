import { star } from './ornaments';
import { pile } from './piles';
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

const PILES = [11, 11, 11, 11, 11, 10, 9, 8] as const;
const STARS: number[][] = [[-15, 0, 15], [-8, 8], [0]];

/** What a prize looks like, from the greatest to the smallest; the first three have stars. */
export const prizeHeap = (tier: number): string =>
  at(0, 1, pile(PILES[tier]!, 0.48)) +
  (STARS[tier] ?? []).map((x) => at(x, 16, star(8.5, 'fill="#FFF3B0" stroke="#7A2A10" stroke-width="2"'))).join('');
