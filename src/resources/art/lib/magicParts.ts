/*
 * Draws the parts from which throws and their effects are put together: splats, drops, smoke, a
 * gift box, a spring and the like. They are SVG strings around the point 0, 0, and the callers
 * place and move them. splat is the shared base of tomato, soot and snow, and plainBox that of the
 * box with ornaments. Shade comes from painting a darker copy first.
 */
import { emoji } from './emoji';
import { kawung } from './ornaments';
import { TONES, type Tone } from './palette';
import { at, box, f } from './svg';

/** Something soft that burst on a face: a blob with runny arms of uneven length. */
export function splat(size: number, fill: string, edge: string, light: string): string {
  // Nine lengths for nine arms; the 9 in the angle below must follow if one is added.
  const arms = [1, 0.8, 0.7, 0.92, 0.76, 1.02, 0.72, 0.86, 0.74].map((length, i) => {
    // The arms stand 40 degrees apart, shifted by at most 9 so that they look uneven. The shift
    // comes from a sine and not from chance, so the same size always gives the same splat.
    const angle = (i / 9 + Math.sin(i * 5) * 0.025) * Math.PI * 2 + 0.2;
    const [x, y] = [Math.cos(angle) * size * length * 0.86, Math.sin(angle) * size * length * 0.86];
    // Width and end vary in a cycle of three. The end's radius is half the arm's width: with size
    // 54 the first arm is 16.2 wide and ends in a circle of 8.1.
    return { x: f(x), y: f(y), width: f(size * (0.3 + (i % 3) * 0.06)), end: f(size * (0.15 + (i % 3) * 0.03)) };
  });
  // One silhouette in a single colour, so that it can be laid down as edge and again as fill. The
  // last two circles are loose drops beside the arms.
  const blob = (colour: string) =>
    `<circle r="${f(size * 0.66)}" fill="${colour}"/>` +
    arms
      .map(
        ({ x, y, width, end }) =>
          `<path d="M0 0L${x} ${y}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>` +
          `<circle cx="${x}" cy="${y}" r="${end}" fill="${colour}"/>`,
      )
      .join('') +
    `<circle cx="${f(size * 0.9)}" cy="${f(-size * 0.62)}" r="${f(size * 0.09)}" fill="${colour}"/>` +
    `<circle cx="${f(-size * 0.86)}" cy="${f(size * 0.6)}" r="${f(size * 0.11)}" fill="${colour}"/>`;
  // Start of the light streak at the upper left, inside the middle circle of 0.66 x size.
  const [x, y] = [f(-size * 0.4), f(-size * 0.12)];
  return (
    at(0, 3, blob(edge)) +
    blob(fill) +
    `<path d="M${x} ${y}Q${f(-size * 0.32)} ${f(-size * 0.42)} 0 ${f(-size * 0.44)}" fill="none" stroke="${light}" ` +
    `stroke-width="${f(size * 0.1)}" stroke-linecap="round" opacity=".75"/>`
  );
}

/** Seeds and juice on the tomato's splat. */
export const tomatoSplat = (): string =>
  splat(54, '#EE4438', '#931531', '#FFB4A0') +
  [
    [-14, 12],
    [8, 4],
    [20, 18],
    [-4, -14],
    [-26, -4],
    [4, 26],
  ]
    .map(([x, y], i) => at(x!, y!, '<ellipse rx="2.6" ry="4.2" fill="#FFE27A"/>', 1, i * 50))
    .join('');

export const drop = (fill: string, light: string): string =>
  `<path d="M0 -11C5 -3 8 1 8 5A8 8 0 0 1 -8 5C-8 1 -5 -3 0 -11Z" fill="${fill}"/>` +
  `<path d="M-3.5 5A4 4 0 0 0 0 9" fill="none" stroke="${light}" stroke-width="2.4" stroke-linecap="round"/>`;

/**
 * The two lower puffs have a tan copy 2 below them; the upper one covers the place where they
 * meet.
 */
export const foam = (): string =>
  '<circle cx="-11" cy="3" r="10" fill="#E9C98F"/><circle cx="10" cy="4" r="11" fill="#E9C98F"/>' +
  '<circle cx="-11" cy="1" r="10" fill="#FFFAEC"/><circle cx="10" cy="2" r="11" fill="#FFFAEC"/>' +
  '<circle cy="-5" r="12" fill="#fff"/>';

/** What comes out of a bucket, pouring down from its upper end. */
export const pour = (): string =>
  '<path d="M-16 -50H16C20 -20 34 12 40 50H-40C-34 12 -20 -20 -16 -50Z" fill="#3798EE"/>' +
  '<path d="M-8 -50H10C14 -18 22 14 26 50H-22C-18 14 -12 -18 -8 -50Z" fill="#7FD8FF"/>' +
  '<path d="M-2 -44C0 -16 -4 12 -8 42M7 -40C10 -14 14 8 16 30" fill="none" stroke="#fff" stroke-width="4" ' +
  'stroke-linecap="round" opacity=".8"/>';

export const petal = (): string =>
  '<path d="M0 -10C9 -8 10 4 0 11C-10 4 -9 -8 0 -10Z" fill="#B3123F"/>' +
  '<path d="M0 -10C8 -8 8 3 0 8C-8 3 -8 -8 0 -10Z" fill="#F0476A"/>';

/** Bad air, rising. */
export const smell = (): string =>
  '<path d="M0 22C-12 12 12 4 0 -6C-9 -13 4 -18 2 -24" fill="none" stroke="#5E7A1E" stroke-width="7" ' +
  'stroke-linecap="round" opacity=".9"/>' +
  '<path d="M0 22C-12 12 12 4 0 -6C-9 -13 4 -18 2 -24" fill="none" stroke="#C9E265" stroke-width="4" ' +
  'stroke-linecap="round"/>';

/**
 * Points downwards: wide at y = -18, with its tip at 20.
 */
export const flame = (): string =>
  '<path d="M-9 -18H9C16 -4 6 6 0 20C-6 6 -16 -4 -9 -18Z" fill="#FA8412"/>' +
  '<path d="M-5 -18H5C9 -8 4 0 0 9C-4 0 -9 -8 -5 -18Z" fill="#FFE27A"/>';

export const smoke = (): string =>
  '<circle cx="-12" cy="5" r="14" fill="#54474E"/><circle cx="13" cy="6" r="13" fill="#54474E"/>' +
  '<circle cy="-5" r="17" fill="#7C6E70"/><circle cx="-4" cy="-9" r="9" fill="#A49693"/>';

export const note = (): string => {
  // STROKE is a placeholder that draw replaces by the width. replace() with a string changes the
  // first match only, which is enough as it occurs once.
  const shape = '<path d="M-7 11V-13L11 -17V7" fill="none" stroke-width="STROKE" stroke-linejoin="round"/>';
  // grow widens the note's heads, which have no stroke and would otherwise show no outline. 8
  // against 4 makes the stem 2 wider on either side, and grow = 2 does the same for the heads.
  const draw = (colour: string, width: number, grow: number) =>
    `<g stroke="${colour}" fill="${colour}">${shape.replace('STROKE', String(width))}` +
    `<ellipse cx="-11" cy="12" rx="${5 + grow}" ry="${3.6 + grow}" stroke="none"/>` +
    `<ellipse cx="7" cy="8" rx="${5 + grow}" ry="${3.6 + grow}" stroke="none"/></g>`;
  return draw('#7A2A10', 8, 2) + draw('#FFE27A', 4, 0);
};

/** What is left on a face after a blast. */
export const soot = (): string =>
  splat(40, '#3B2A36', '#2A1B28', '#7C6E70') +
  '<circle cx="-13" cy="-4" r="9" fill="#fff"/><circle cx="13" cy="-4" r="9" fill="#fff"/>' +
  '<circle cx="-12" cy="-3" r="4" fill="#2A0622"/><circle cx="12" cy="-3" r="4" fill="#2A0622"/>' +
  '<ellipse cy="17" rx="7" ry="5" fill="#fff" opacity=".85"/>';

/** A face full of snow; coal and a carrot make a snowman of it. */
export const snowFace = (): string => splat(50, '#E4F1FF', '#8FB4DE', '#FFFFFF');

export const coal = (): string =>
  '<circle r="5.5" fill="#2A0622"/><circle cx="-1.6" cy="-1.8" r="1.7" fill="#9A8FA5"/>';

/**
 * Five coals on a parabola: the middle one lies at y = 4, those at 7 at about 2.1 and the outer
 * ones at about -3.5, so the corners turn up.
 */
export const smile = (): string =>
  [-14, -7, 0, 7, 14].map((x) => at(x, 4 - (x * x) / 26, '<circle r="2.9" fill="#2A0622"/>')).join('');

/**
 * Drawn for a size of 32 and scaled from there, so 64 doubles it.
 */
export const snowball = (size: number): string =>
  `<g transform="scale(${size / 32})"><circle cy="2" r="15" fill="#8FB4DE"/><circle r="15" fill="#E4F1FF"/>` +
  '<circle cx="-3" cy="-3" r="10.5" fill="#fff"/></g>';

/** Amounts stand on it, so it carries no ornament. */
export const plainBox = (tone: Tone): string =>
  box(74, 52, 9, `fill="${TONES[tone][4]}"`, 0, 3) +
  box(74, 52, 9, `fill="url(#btn-${tone})"`) +
  box(16, 52, 0, 'fill="url(#btn-amber)"');

/**
 * The ornaments stand at 23 on either side, clear of the ribbon, which covers only -8 to 8.
 */
export const boxBottom = (): string => plainBox('blue') + at(-23, 6, kawung(9, '#fff')) + at(23, 6, kawung(9, '#fff'));

/**
 * 84 wide over a box of 74, so the lid juts out by 5 on each side; its ribbon is 18 wide against
 * 16 for the same reason.
 */
export const boxLid = (tone: Tone = 'blue'): string =>
  box(84, 20, 8, `fill="${TONES[tone][4]}"`, 0, 2) +
  box(84, 18, 8, `fill="url(#btn-${tone})"`) +
  box(18, 18, 0, 'fill="url(#btn-amber)"') +
  '<path d="M0 -9C-8 -28 -32 -27 -28 -14C-25 -6 -10 -7 0 -9ZM0 -9C8 -28 32 -27 28 -14C25 -6 10 -7 0 -9Z" ' +
  'fill="url(#btn-amber)" stroke="#C4510C" stroke-width="2"/>';

/** A spring, 64 high. */
export const spring = (): string => {
  // One turn climbs 16: starting at 30 the four end at 14, -2, -18 and -34, which makes the height
  // of 64. S mirrors the control point before it, so the wire bends without a kink.
  const turns = [0, 1, 2, 3].map(
    (i) => `C22 ${28 - i * 16} 22 ${20 - i * 16} 0 ${20 - i * 16}S-22 ${12 - i * 16} 0 ${14 - i * 16}`,
  );
  const wire = `M0 30${turns.join('')}`;
  return (
    `<path d="${wire}" fill="none" stroke="#54474E" stroke-width="8" stroke-linecap="round"/>` +
    `<path d="${wire}" fill="none" stroke="#D9CEC6" stroke-width="4.5" stroke-linecap="round"/>`
  );
};

/** The kiss that stays on the cheek. */
export const blush = (): string =>
  '<ellipse cx="-24" rx="13" ry="9" fill="#FF5F8A" opacity=".55"/><ellipse cx="24" rx="13" ry="9" fill="#FF5F8A" opacity=".55"/>';

export const clown = (): string => emoji('clown-face', 70);
