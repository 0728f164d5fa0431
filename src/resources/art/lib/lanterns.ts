/*
 * Draws hanging lights as SVG strings: a lantern, a dot with its glow, and strings of bulbs.
 * lightsAcross joins three strings end to end, stringLights bends a curve between two points and
 * sets bulbs along it, and glowingDot draws each bulb. The url fills must be defined in the SVG
 * around them.
 */
import { f } from './svg';

/** A paper lantern that hangs by its string; its light is laid behind it. */
export const lantern = (): string =>
  '<path d="M0 -60V-24" stroke="#2A0622" stroke-width="2.5"/>' +
  '<g transform="translate(0 -30)"><rect x="-11" y="4" width="22" height="7" rx="3" fill="#7A3F10"/>' +
  '<rect x="-10" y="4" width="20" height="5" rx="2.5" fill="url(#brass)"/>' +
  '<path d="M-11 11C-34 16 -34 52 -11 57H11C34 52 34 16 11 11Z" fill="url(#btn-red)"/>' +
  '<path d="M-11 11C-34 16 -34 52 -11 57H11C34 52 34 16 11 11Z" fill="url(#glow-lantern)"/>' +
  '<path d="M-4 11C-14 22 -14 46 -4 57M4 11C14 22 14 46 4 57" fill="none" stroke="#931531" stroke-width="1.6" ' +
  'opacity=".6"/><rect x="-11" y="56" width="22" height="7" rx="3" fill="#7A3F10"/>' +
  '<rect x="-10" y="56" width="20" height="5" rx="2.5" fill="url(#brass)"/>' +
  '<path d="M0 62V72M-4 72H4L3 90H-3Z" stroke="#FFB72E" stroke-width="1.6" fill="#F2952B"/></g>';

/**
 * The glow goes first so that the dot stays sharp on top; strength is the opacity of the glow
 * alone.
 */
export const glowingDot = (x: number, y: number, glow: number, r: number, colour: string, strength: number): string =>
  `<circle cx="${f(x)}" cy="${f(y)}" r="${f(glow)}" fill="url(#glow-lantern)" opacity="${strength}"/>` +
  `<circle cx="${f(x)}" cy="${f(y)}" r="${r}" fill="${colour}"/>`;

type Point = readonly [x: number, y: number];
const BULBS = ['#FFE08A', '#FF9E7A', '#9FE6FF', '#FFD1EC'];

/** A string of coloured bulbs between two points. */
export function stringLights([x0, y0]: Point, [x1, y1]: Point, sag: number, gaps = 13): string {
  // The curve passes only half way to its control point, hence sag * 2: a sag of 18 puts the
  // control point 36 below the middle.
  const [xm, ym] = [(x0 + x1) / 2, (y0 + y1) / 2 + sag * 2];
  const along = (from: number, middle: number, to: number, t: number) =>
    (1 - t) ** 2 * from + 2 * t * (1 - t) * middle + t * t * to;
  const bulbs = Array.from({ length: gaps - 1 }, (_, i) => {
    // Bulbs sit between the gaps, not at the ends; gaps = 1 gives a bare wire.
    const t = (i + 1) / gaps;
    // The + 4 hangs the bulb below the wire; the 4 after % is the length of BULBS.
    return glowingDot(along(x0, xm, x1, t), along(y0, ym, y1, t) + 4, 11, 3.6, BULBS[(i + 1) % 4]!, 0.7);
  });
  return `<path d="M${x0} ${y0}Q${xm} ${ym} ${x1} ${y1}" fill="none" stroke="#1C0726" stroke-width="2"/>${bulbs.join('')}`;
}

/** Along the upper edge of a scene w wide; behind the window's title no bulb looks like a letter's dot. */
export const lightsAcross = (w: number): string =>
  stringLights([-w / 2 - 10, -300], [-140, -288], 18, 15) +
  stringLights([-140, -288], [140, -288], 5, 1) +
  stringLights([140, -288], [w / 2 + 10, -300], 18, 15);
