import { SCENE_WIDTHS } from '../../../engine/resources/manifest';
import { market } from '../lib/market';
import { GAMES, type Game } from '../lib/palette';
import { room } from '../lib/tables';
import type { Picture } from '../Picture';

const games = Object.keys(GAMES) as Game[];

/** What fills the whole display, once for each width; `nearestWidth` picks. A little higher than it has to be. */
const scene = (path: string, draw: (width: number) => string): Picture[] =>
  SCENE_WIDTHS.map((w) => ({ path: `scene/${path}-${w}`, w, h: 640, draw: () => draw(w), density: 1.5, alone: true }));

export const pictures: Picture[] = [
  ...scene('market', market),
  ...games.flatMap((game) => scene(`room-${game}`, (w) => room(w, game))),
];
