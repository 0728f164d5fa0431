/*
 * Draws task badges as SVG and names the path under which each one is found. `taskPicture` joins
 * game and deed with a hyphen, and `drawTask` splits such a name again, looks up both halves and
 * lays the drawing over a tile in the game's colour. The two must agree on that form.
 */
import { card } from '../../src/resources/art/lib/cards';
import { svgDocument } from '../../src/resources/art/lib/document';
import { tile } from '../../src/resources/art/lib/dominoes';
import { icon } from '../../src/resources/art/lib/icons';
import { at, box } from '../../src/resources/art/lib/svg';
import type { Task } from './tasks';

const SIZE = 72;

/** What is played with, on the game's colour. */
const GAMES: Record<string, [hue: string, draw: () => string]> = {
  all: ['btn-plum', () => icon('free', 0.84)],
  zq: ['card-ludra', () => at(-9, 2, tile(5, 3), 0.38, -14) + at(11, 0, tile(6, 6), 0.38, 10)],
  korrin: [
    'card-korrin',
    () => [-1, 0, 1].map((i) => at(i * 15, Math.abs(i) * 3, tile(i + 2, 5), 0.32, i * 14)).join(''),
  ],
  orvel: ['card-orvel', () => at(-8, 2, card('A', 'spade'), 0.4, -12) + at(9, 0, card('K', 'heart'), 0.4, 10)],
  vindle: ['card-vindle', () => at(-8, 2, card('7', 'diamond'), 0.4, -12) + at(9, 0, card('Q', 'heart'), 0.4, 10)],
};
const DEEDS: Record<string, ((draw: () => string) => string) | undefined> = {
  // Shows what the game is played with; the other two deeds ignore `draw`, so only the colour
  // tells their game.
  hands: (draw) => draw(),
  wins: () => icon('rank', 0.82),
  payments: () => icon('shop', 0.78),
};

export const taskPicture = ({ game, deed }: Task): string => `images/task/${game ?? 'all'}-${deed}.svg`;

/** The badge of a task, by its name: game and deed. */
export function drawTask(name: string): string | undefined {
  const [game = '', deed = ''] = name.split('-');
  // Own keys only: "constructor-hands" would otherwise find a member that every object inherits.
  if (!Object.hasOwn(GAMES, game) || !Object.hasOwn(DEEDS, deed)) return undefined;
  const [hue, draw] = GAMES[game]!;
  return svgDocument(
    SIZE,
    SIZE,
    box(68, 68, 17, 'fill="#D9B078"', 0, 2) +
      box(68, 67, 17, `fill="url(#${hue})"`, 0, -0.5) +
      box(64, 63, 15, 'fill="none" stroke="url(#rim)" stroke-width="2"', 0, -0.5) +
      DEEDS[deed]!(draw),
  );
}
