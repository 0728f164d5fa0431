/*
 * Builds bars, switches, tick boxes, dots, pills and ribbons as strings of SVG markup centred on
 * (0, 0). SVG paints in document order, so the order in which pieces are joined is their stacking
 * order. Fills such as url(#brass) name gradients by id, so the markup shows properly just in a
 * document that defines them.
 */
import { TONES, type Tone } from './palette';
import { at, box, rect } from './svg';
import { title } from './text';

/**
 * The inner box is 3 smaller with a radius 1.5 smaller, which leaves an even 1.5 rim, also round
 * the ends.
 */
export const barBack = (w: number, h: number, dark = false): string =>
  box(w, h, h / 2, `fill="${dark ? '#230620' : '#A8733F'}"`) +
  box(w - 3, h - 3, h / 2 - 1.5, `fill="${dark ? '#4C1A40' : '#E3C192'}"`);

/**
 * The gloss is inset by 4.5 at either end, so w has to be more than 9. For 100 x 20 it runs from
 * -45.5 to 45.5 and from -8 to -2. Amber is the gradient without a suffix.
 */
export const barFill = (w: number, h: number, tone: 'green' | 'amber'): string =>
  box(w, h, h / 2, `fill="url(#bar-fill${tone === 'green' ? '-green' : ''})"`) +
  rect(-w / 2 + 4.5, -h / 2 + 2, w - 9, h * 0.3, h * 0.15, 'fill="#fff" opacity=".5"');

export const knob = (): string =>
  '<circle cy="4" r="19" fill="#1C0726" opacity=".3"/><circle r="19" fill="#7A2A10"/>' +
  '<circle r="17.5" fill="url(#brass)"/><circle r="12" fill="#C4510C"/><circle cy="-1" r="11" fill="url(#btn-amber)"/>' +
  '<ellipse cy="-5" rx="7" ry="4" fill="#fff" opacity=".65"/>';

export function toggle(on: boolean): string {
  const t = on ? 'green' : 'grey';
  // The last box sits 2 lower, so its bottom meets that of the 38 high one and 4 of the darker
  // edge show on top, as if sunk in. Word and knob swap sides: at ON the word is at -14 and the
  // knob at 20.
  return (
    box(84, 42, 21, `fill="${TONES[t][4]}"`) +
    box(80, 38, 19, `fill="${TONES[t][3]}"`) +
    box(80, 34, 17, `fill="url(#btn-${t})"`, 0, 2) +
    title(on ? 'ON' : 'OFF', on ? -14 : 14, 1, 16, { fill: '#fff', stroke: TONES[t][4], sw: 3, drop: 0 }) +
    at(
      on ? 20 : -20,
      0,
      `<circle cy="3" r="20" fill="#1C0726" opacity=".3"/><circle r="20" fill="${TONES[t][4]}"/>` +
        '<circle r="18.5" fill="url(#ivory)"/><circle r="17" fill="none" stroke="#fff" stroke-width="2"/>' +
        '<circle r="9" fill="#F0D7AC"/><circle cy="1" r="7.5" fill="#FFF7E6"/>',
    )
  );
}

/**
 * The tick is stroked twice along one path, 10 and then 6 wide, which leaves an outline of 2.
 */
export const check = (on: boolean): string =>
  box(36, 36, 10, 'fill="#9A6A38"') +
  box(33, 33, 8.5, 'fill="url(#well)"') +
  (on
    ? '<path d="M-9 0L-2 8L11 -9" fill="none" stroke="#0C4630" stroke-width="10" stroke-linecap="round" ' +
      'stroke-linejoin="round"/>' +
      '<path d="M-9 0L-2 8L11 -9" fill="none" stroke="#4DBB34" stroke-width="6" stroke-linecap="round" ' +
      'stroke-linejoin="round"/>'
    : '');

/** Something new waits here; the large one has room for a number. */
export const redDot = (large = false): string => {
  const [r, gx, gy, y] = large ? [13, 6, 3, -5] : [10, 4, 2.2, -3.5];
  return (
    `<circle cy="1.5" r="${r}" fill="#1C0726" opacity=".4"/><circle r="${r}" fill="#fff"/>` +
    `<circle r="${r - 2}" fill="url(#btn-red)"/><ellipse cy="${y}" rx="${gx}" ry="${gy}" fill="#fff" opacity=".6"/>`
  );
};

/**
 * The inner outline is smaller by its own stroke width, so the stroke ends flush with the pill's
 * edge.
 */
export const pill = (w: number, h: number, tone: Tone | 'dark' = 'dark'): string =>
  tone === 'dark'
    ? box(w, h, h / 2, 'fill="#1E0520" opacity=".72"') +
      box(w - 1.5, h - 1.5, h / 2 - 0.8, 'fill="none" stroke="#FFD98A" stroke-opacity=".45" stroke-width="1.5"')
    : box(w, h, h / 2, `fill="url(#btn-${tone})"`) +
      box(w - 2, h - 2, h / 2 - 1, 'fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="2"');

/** A band with folded ends, which stand out by 16 on either side and hang down by 8. */
export function ribbon(w: number, h: number, tone: Tone): string {
  const [, , , edge, deep] = TONES[tone];
  const [x, y] = [w / 2, h / 2];
  // For 200 x 40 the left end spans -116 to -88 across and -12 to 28 down, with its notch at
  // (-107, 8). The band is painted later and hides the inner 12.
  const end = `M${-x - 16} ${-y + 8}H${-x + 12}V${y + 8}H${-x - 16}L${-x - 7} 8Z`;
  const fold = `M${-x} ${y}L${-x + 12} ${y + 8}V${y}Z`;
  const half = `<path d="${end}" fill="${edge}"/><path d="${fold}" fill="${deep}"/>`;
  return (
    `${half}<g transform="scale(-1 1)">${half}</g>` +
    box(w, h, 5, `fill="url(#btn-${tone})"`) +
    rect(-x + 4, -y + 3, w - 8, 2, 1, 'fill="#fff" opacity=".6"') +
    rect(-x + 4, y - 5, w - 8, 2, 1, `fill="${deep}" opacity=".35"`)
  );
}

/** The ribbon of prizes and results, 500 wide. */
export const ribbonBig = (): string =>
  '<path d="M-250 -12H-160V46H-250L-228 17Z" fill="#931531"/>' +
  '<path d="M250 -12H160V46H250L228 17Z" fill="#931531"/>' +
  '<path d="M-184 36L-160 50V36ZM184 36L160 50V36Z" fill="#570A28"/>' +
  '<path d="M-184 -30Q0 -52 184 -30V36Q0 14 -184 36Z" fill="#570A28" transform="translate(0 4)"/>' +
  '<path d="M-184 -30Q0 -52 184 -30V36Q0 14 -184 36Z" fill="url(#btn-red)"/>' +
  '<path d="M-180 -25Q0 -47 180 -25M-180 30Q0 8 180 30" fill="none" stroke="url(#brass)" stroke-width="3"/>';
