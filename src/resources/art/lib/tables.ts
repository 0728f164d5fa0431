import { bulbs } from './market';
import { GAMES, type Game, mix } from './palette';
import { rect } from './svg';

// the room of all tables: plum floor, warm light from above, string lights; things behind the table come last
export function room(W: number, game: Game): string {
  return (
    rect(-W / 2, -320, W, 640, 0, `fill="${mix('#3A1448', GAMES[game][3], 0.2)}"`) +
    rect(-W / 2, -320, W, 640, 0, 'fill="url(#kawung)" opacity=".06"') +
    `<ellipse cy="-300" rx="${W * 0.6}" ry="330" fill="url(#glow-lantern)" opacity=".42"/>` +
    rect(-W / 2, -320, W, 640, 0, 'fill="url(#vignette)"') +
    bulbs(-W / 2 - 20, -322, 0, -322, 15, 12) +
    bulbs(0, -322, W / 2 + 20, -322, 15, 12)
  );
}
// a table seen from above: wooden rail with brass inlay, felt in the game's hue
export interface TableShape {
  x?: number;
  top?: number;
  bottom?: number;
  r?: number;
}
export function tableTop(
  W: number,
  game: Game,
  { x = W / 2 - 34, top = -262, bottom = 214, r = 150 }: TableShape = {},
): string {
  const [l, , , k] = GAMES[game],
    h = bottom - top,
    cy = (top + bottom) / 2;
  const b = (q: number, a: string) => rect(-x + q, top + q, 2 * x - 2 * q, h - 2 * q, Math.max(20, r - q), a);
  let s = `<g transform="translate(0 18)">${b(-7, 'fill="#0E0416" opacity=".5"')}</g>`;
  s +=
    `<g transform="translate(0 9)">${b(-3, 'fill="#1E0812"')}${b(-1, 'fill="#451518"')}</g>` +
    b(-3, 'fill="#1E0812"') +
    b(0, 'fill="url(#wood)"');
  s +=
    `<g opacity=".2">${b(3, 'fill="url(#kawung-s)"')}</g>` +
    b(2, 'fill="none" stroke="#F0AA60" stroke-opacity=".7" stroke-width="2.5"');
  s +=
    b(21, 'fill="#1E0812"') +
    b(22.5, 'fill="url(#brass-h)"') +
    b(26, `fill="${mix(k, '#0E0416', 0.35)}"`) +
    b(30, `fill="url(#felt-${game})"`);
  s +=
    `<ellipse cy="${cy - 30}" rx="${x * 0.72}" ry="${h * 0.42}" fill="url(#glow-white)" opacity=".2"/>` +
    `<g opacity=".05">${b(30, 'fill="url(#kawung)"')}</g>`;
  s +=
    b(32, 'fill="none" stroke="#0E0416" stroke-opacity=".16" stroke-width="5"') +
    b(35, 'fill="none" stroke="#0E0416" stroke-opacity=".1" stroke-width="10"');
  s +=
    b(50, `fill="none" stroke="${l}" stroke-opacity=".5" stroke-width="2"`) +
    b(62, `fill="none" stroke="${l}" stroke-opacity=".28" stroke-width="1.5"`);
  return (
    s +
    b(
      56,
      `fill="none" stroke="${l}" stroke-opacity=".38" stroke-width="5" stroke-dasharray="1 9" stroke-linecap="round"`,
    )
  );
}
