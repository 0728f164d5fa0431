import { SCENE_WIDTHS, WIDEST } from '../../../engine/resources/manifest';
import { diceTray } from '../lib/dice';
import { market } from '../lib/market';
import type { Game } from '../lib/palette';
import { rect } from '../lib/svg';
import { room, type TableShape, tableTop, woven } from '../lib/tables';
import type { Picture } from '../Picture';

/** What fills the whole display, once for each width; `nearestWidth` picks. */
const scene = (path: string, draw: (width: number) => string): Picture[] =>
  SCENE_WIDTHS.map((w) => ({ path: `scene/${path}-${w}`, w, h: 640, draw: () => draw(w), density: 1.5, alone: true }));

/** A table that doesn't reach the display's sides: the dealer stands between it and the room. */
const table = (game: Game, h: number, shape: TableShape, name = ''): Picture => ({
  path: `scene/table-${game}`,
  w: 2 * shape.x + 16,
  h,
  draw: () => tableTop(game, shape) + woven(name, game),
  density: 1.5,
  alone: true,
});
/** A table that reaches from side to side. */
const wide = (w: number, bottom: number): TableShape => ({ x: w / 2 - 34, top: -262, bottom, r: 150 });
const OVAL = { x: 470, top: -196, bottom: 178, r: 187 };

export const pictures: Picture[] = [
  ...scene('market', market),
  // behind the top-up shop, which knows one picture for all displays
  ...['texture/fada_bg', 'texture/Lobby_bg_01'].map((path) => ({
    path,
    w: WIDEST,
    h: 640,
    draw: () => market(WIDEST) + rect(-WIDEST / 2, -320, WIDEST, 640, 0, 'fill="#16051F" opacity=".5"'),
    density: 1,
    alone: true,
  })),
  ...scene('ludra', (w) => room(w, 'ludra') + tableTop('ludra', wide(w, 214))),
  ...scene('vindle', (w) => room(w, 'vindle') + tableTop('vindle', wide(w, 210))),
  ...(['korrin', 'orvel', 'hundred', 'dice'] as const).flatMap((game) => scene(`room-${game}`, (w) => room(w, game))),
  table('korrin', 420, OVAL, 'Korrin'),
  table('orvel', 420, OVAL),
  table('hundred', 476, { x: 500, top: -206, bottom: 206, r: 150 }),
  { path: 'scene/table-dice', w: 884, h: 472, draw: diceTray, density: 1.5, alone: true },
];
