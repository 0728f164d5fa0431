/*
 * Holds the SVG helpers for paths and the parts of a face: skin tones, head outlines, eyes, brows,
 * mouth and cheeks. features fills in defaults for whatever the caller leaves out, resolves the
 * skin and the look of each eye, and joins the parts in painting order. Coordinates are relative
 * to the middle of the face, with y growing downwards. The helpers and constants also serve other
 * drawings, so a change here reaches beyond faces.
 */
import { at } from './svg';

/** Lashes, brows of dark-haired people, glasses. */
export const INK = '#3A1620';

/**
 * The last argument is put into the tag as it stands, so it has to be complete attributes.
 */
export const path = (d: string, fill: string, more = ''): string => `<path d="${d}" fill="${fill}" ${more}/>`;
export const line = (d: string, c: string, w: number, more = ''): string =>
  path(d, 'none', `stroke="${c}" stroke-width="${w}" stroke-linecap="round" stroke-linejoin="round" ${more}`);

/** A shape in one colour with light from above. */
export const solid = (d: string, c: string): string => path(d, c) + path(d, 'url(#volume)');

/** A drawing and its mirror image. */
export const both = (s: string): string => `${s}<g transform="scale(-1 1)">${s}</g>`;

/** Light, shade and lines; the gradients `skin-a` to `skin-d` run from the first to the second. */
export type Skin = 'a' | 'b' | 'c' | 'd';
/**
 * features uses the second tone for the chin line of faces that are not fem, and the third for
 * nose, wrinkles and a mouth without lip colour.
 */
export const SKIN: Record<Skin, [string, string, string]> = {
  a: ['#FFDDB8', '#F2B487', '#C97C52'],
  b: ['#F6C598', '#DC9663', '#AC6640'],
  c: ['#E0A679', '#B9784D', '#875032'],
  d: ['#BF8660', '#93603F', '#66402A'],
};

/** Half widths at eyes, cheeks, jaw and chin, and how far down the chin reaches. */
export type Outline = [eyes: number, cheeks: number, jaw: number, chin: number, height: number];
export const FACES: Record<'oval' | 'round' | 'square' | 'long' | 'heart', Outline> = {
  oval: [23.5, 22, 13, 7, 24],
  round: [26, 27.5, 17, 10, 23.5],
  square: [24, 25.5, 17.5, 13, 25.5],
  long: [22, 21.5, 13, 8, 28],
  heart: [24, 20, 10, 5, 24],
};

/**
 * Starts at the left temple, goes over the crown and down the right side, and mirrors every x on
 * the way back. For the oval the crown is at y = -26.75, the jaw at (13, 18.5) and the chin at (0,
 * 24). The chin's control points lie at its own height, which keeps it smooth in the middle.
 */
export const outline = ([w, c, j, n, y]: Outline): string =>
  `M${-w} -8C${-w} -33 ${w} -33 ${w} -8C${w} 4 ${c} 12 ${j} ${y - 5.5}` +
  `Q${n} ${y} 0 ${y}Q${-n} ${y} ${-j} ${y - 5.5}C${-c} 12 ${-w} 4 ${-w} -8Z`;

export type Eyes = 'open' | 'joy' | 'shut';
export type Mood = 'smile' | 'soft' | 'grin' | 'kiss';

/** Side 1 is the right one on the screen. */
function eye(side: number, mood: Eyes, fem: boolean, iris: string): string {
  // Lids and lashes are drawn for the right eye and mirrored for the left, so lashes point
  // outwards on both.
  const flip = (t: string) => `<g transform="scale(${side} 1)">${t}</g>`;
  if (mood === 'joy')
    return flip(line('M-5 1.4Q0 -5.4 5 1.4', INK, 2.5) + (fem ? line('M4.6 .6L7.4 -.8', INK, 1.7) : ''));
  if (mood === 'shut')
    return flip(line('M-5 -.8Q0 4.4 5.2 -.8', INK, 2.3) + (fem ? line('M2.6 1.8L3.9 4.2M5 -.4L7.6 1', INK, 1.5) : ''));
  // White, iris and pupil come before the lid line, which covers their upper edge. The glints stay
  // outside flip, so that both eyes catch the light on the same side.
  return (
    flip(path('M-5.2 1C-4 -5.4 4 -5.8 5.6 .1C3.8 4.8 -3.6 5 -5.2 1Z', '#FFFAF2')) +
    `<circle cy="-.4" r="3.9" fill="${INK}"/><circle cy=".5" r="2.7" fill="${iris}"/>` +
    '<circle cy="-.3" r="1.9" fill="#1E0A16"/>' +
    flip(
      line('M-5.2 .4C-3.8 -5.4 3.8 -6 5.8 -.4', INK, fem ? 2.1 : 1.8) + (fem ? line('M5 -1.6L8 -4', INK, 1.8) : ''),
    ) +
    '<circle cx="1.5" cy="-2" r="1.45" fill="#fff"/><circle cx="-1.3" cy="1.5" r=".7" fill="#fff" opacity=".8"/>'
  );
}

function mouth(kind: Mood, lip: string, shade: string): string {
  // A kiss needs lips to be readable, so it has a colour of its own where none is given.
  if (kind === 'kiss')
    return (
      path(
        'M0 -2C-1.6 -4 -4.4 -3.2 -3.8 -.2C-3.6 2.8 -1.6 4 0 4C1.6 4 3.6 2.8 3.8 -.2C4.4 -3.2 1.6 -4 0 -2Z',
        lip || '#C4505A',
      ) + line('M-1.5 .4Q0 1.4 1.5 .4', '#8E1F35', 1.1)
    );
  // Without lip colour the mouth is one line, drawn thicker and in the skin's dark tone.
  if (kind === 'soft')
    return (
      (lip ? path('M-7 -.4Q-3 -2.4 0 -1.2Q3 -2.4 7 -.4Q4 4.6 0 4.6Q-4 4.6 -7 -.4Z', lip) : '') +
      line('M-7.4 -.6Q0 3.6 7.4 -.6', lip ? '#8E1F35' : shade, lip ? 1.3 : 2.1)
    );
  // Half width and depth of the open mouth. The lips are painted first and reach 1.2 further at
  // the sides and 1.7 further down; for a smile they end at y = 10.3 below a mouth that ends at
  // 8.6.
  const [w, h] = kind === 'grin' ? [9, 8] : [8, 8.6];
  return (
    (lip
      ? path(
          `M${-w - 1.2} -.8Q-4 -2.4 0 -1Q4 -2.4 ${w + 1.2} -.8Q${w - 1} ${h + 1.7} 0 ${h + 1.7}Q${1 - w} ${h + 1.7}` +
            ` ${-w - 1.2} -.8Z`,
          lip,
        )
      : '') +
    path(`M${-w} 0Q0 2.4 ${w} 0Q${w - 2} ${h} 0 ${h}Q${2 - w} ${h} ${-w} 0Z`, '#7E1830') +
    path(
      kind === 'grin' ? 'M-7.4 1Q0 3 7.4 1Q5.6 6 0 6Q-5.6 6 -7.4 1Z' : 'M-6.6 .9Q0 3 6.6 .9L5.6 3.6Q0 5 -5.6 3.6Z',
      '#fff',
    ) +
    (kind === 'grin' ? '' : '<ellipse cy="7" rx="3.4" ry="1.5" fill="#F0707C"/>')
  );
}

export interface Features {
  skin?: Skin;
  fem?: boolean;
  mood?: Mood;
  /** Both, or the left and the right one on the screen. */
  eyes?: Eyes | [Eyes, Eyes];
  /**
   * A colour, not a shape; INK is used if it is left out.
   */
  brow?: string;
  iris?: string;
  /** The colour of made-up lips. */
  lip?: string;
  old?: boolean;
}

const BLUSH = '#FF6A5C';
/**
 * Measured from the middle of the face, so the eyes are 19.6 apart. Brows use it too and move
 * along with them.
 */
const EYES_APART = 9.8;

function brow(side: -1 | 1, colour: string, fem: boolean): string {
  // Inner height, height of the curve's control point, outer height and stroke width.
  const [y, top, end, width] = fem ? [-11.6, -14.6, -10.8, 1.9] : [-11, -14.4, -10.4, 2.9];
  // Multiplying by side mirrors the brow: its outer end is at 15.4 on the right and -15.4 on the
  // left.
  const x = (more: number) => side * (EYES_APART + more);
  return line(`M${x(-5)} ${y}Q${x(0)} ${top} ${x(5.6)} ${end}`, colour, width);
}

/** The fine lines of old people, who smile. */
const wrinkles = (colour: string, fem: boolean) =>
  line('M-9 -18Q0 -20 9 -18M-6 -21.6Q0 -23 6 -21.6', colour, 1.1, 'opacity=".55"') +
  both(line('M17 -3L20.5 -4.6M17 -.5L20.5 .5M10.5 5.6Q13.5 9.5 12.8 13', colour, 1.2, `opacity="${fem ? 0.4 : 0.6}"`));

/** Eyes, brows, nose, mouth and cheeks. */
export function features(given: Features): string {
  // An empty lip means no make-up, which mouth tests for.
  const { skin = 'a', fem = false, mood = 'smile', eyes = 'open', iris = '#6B3A22', lip = '', old = false } = given;
  const [, shade, lines] = SKIN[skin];
  // One look goes to both eyes; a pair is read from left to right on the screen, so ['open',
  // 'joy'] winks with the right one.
  const [left, right] = Array.isArray(eyes) ? eyes : [eyes, eyes];
  const cheek = `<ellipse cx="15" cy="7" rx="5.6" ry="3.8" fill="${BLUSH}" opacity="${fem ? 0.38 : 0.26}"/>`;
  const side = (q: -1 | 1, look: Eyes) =>
    at(q * EYES_APART, -1.6, eye(q, look, fem, iris)) + brow(q, given.brow ?? INK, fem);
  // Cheeks go first, so that eyes and wrinkles stay clear on top of the blush.
  return (
    both(cheek) +
    side(-1, left) +
    side(1, right) +
    line('M-2.6 6.2Q0 8.4 2.6 6.2', lines, 1.8) +
    '<ellipse cy="3.6" rx="1.5" ry="2.4" fill="#fff" opacity=".28"/>' +
    (old ? wrinkles(lines, fem) : '') +
    at(0, 12, mouth(mood, lip, lines)) +
    (fem ? '' : line('M-3 22Q0 23 3 22', shade, 1.4))
  );
}
