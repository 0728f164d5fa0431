import { stringLights } from './lanterns';
import { GAMES, type Game, mix } from './palette';
import { rect } from './svg';
import { title } from './text';

/** The room that all tables stand in: plum floor, warm light from above, string lights. */
export function room(w: number, game: Game): string {
  const whole = (look: string) => rect(-w / 2, -320, w, 640, 0, look);
  return (
    whole(`fill="${mix('#3A1448', GAMES[game][3], 0.2)}"`) +
    whole('fill="url(#kawung)" opacity=".06"') +
    `<ellipse cy="-300" rx="${w * 0.6}" ry="330" fill="url(#glow-lantern)" opacity=".42"/>` +
    whole('fill="url(#vignette)"') +
    stringLights([-w / 2 - 20, -322], [0, -322], 15, 12) +
    stringLights([0, -322], [w / 2 + 20, -322], 15, 12)
  );
}

export interface TableShape {
  /** Half of its width. */
  x: number;
  top: number;
  bottom: number;
  /** The radius of its corners. */
  r: number;
}

/** A table seen from above: a wooden rail with a brass inlay, felt in the game's hue with a woven ring. */
export function tableTop(game: Game, { x, top, bottom, r }: TableShape): string {
  const [light, , , dark] = GAMES[game];
  const inside = (gap: number, look: string) =>
    rect(-x + gap, top + gap, 2 * (x - gap), bottom - top - 2 * gap, Math.max(20, r - gap), look);
  const ring = (gap: number, width: number, opacity: number, colour: string) =>
    inside(gap, `fill="none" stroke="${colour}" stroke-opacity="${opacity}" stroke-width="${width}"`);
  const middle = (top + bottom) / 2;
  return (
    `<g transform="translate(0 18)">${inside(-7, 'fill="#0E0416" opacity=".5"')}</g>` +
    `<g transform="translate(0 9)">${inside(-3, 'fill="#1E0812"')}${inside(-1, 'fill="#451518"')}</g>` +
    inside(-3, 'fill="#1E0812"') +
    inside(0, 'fill="url(#wood)"') +
    `<g opacity=".2">${inside(3, 'fill="url(#kawung-s)"')}</g>` +
    ring(2, 2.5, 0.7, '#F0AA60') +
    inside(21, 'fill="#1E0812"') +
    inside(22.5, 'fill="url(#brass-h)"') +
    inside(26, `fill="${mix(dark, '#0E0416', 0.35)}"`) +
    inside(30, `fill="url(#felt-${game})"`) +
    `<ellipse cy="${middle - 30}" rx="${x * 0.72}" ry="${(bottom - top) * 0.42}" fill="url(#glow-white)" opacity=".2"/>` +
    `<g opacity=".05">${inside(30, 'fill="url(#kawung)"')}</g>` +
    ring(32, 5, 0.16, '#0E0416') +
    ring(35, 10, 0.1, '#0E0416') +
    ring(50, 2, 0.5, light) +
    ring(62, 1.5, 0.28, light) +
    `<g stroke-dasharray="1 9" stroke-linecap="round">${ring(56, 5, 0.38, light)}</g>`
  );
}

/** A game's name in the middle of its felt. */
export const woven = (name: string, game: Game): string =>
  `<g opacity=".4">${title(name, 0, 10, 32, { fill: GAMES[game][0] })}</g>`;
