/*
 * Holds the wardrobe of the drawn people: hair, hats, head scarves and clothes, each a function
 * from colours to SVG text. All of it shares one set of coordinates, with the head around (0, 0),
 * y pointing down and the shoulders starting near 27, so the pieces fit without being moved. Hair
 * and scarves come in a part for behind the head and a part for before it; the caller has to draw
 * the head between the two. Within a piece the order of the strings is the order of the layers.
 */
import { both, line, path, solid } from './faces';
import { kawung } from './ornaments';
import { mix } from './palette';
import { at } from './svg';

/**
 * A white stroke, faint enough to lighten any hair or cloth below it; it has to follow the shape
 * it shines on.
 */
const shine = (d: string, op = 0.22) => line(d, '#fff', 3, `opacity="${op}"`);
/**
 * Hair combed back from the brow. Bun and tail share it and differ only in what shows behind the
 * head.
 */
const SWEPT = 'M-25.5 1C-30 -26 -16 -38 0 -38C16 -38 30 -26 25.5 1C23 -11 15 -20 0 -25C-15 -20 -23 -11 -25.5 1Z';
/** What lies behind the head and what lies on it. */
interface Hair {
  /**
   * Left out when nothing shows behind the head, as with short hair.
   */
  back?: (c: string) => string;
  front?: (c: string) => string;
  /**
   * Set for the two styles whose front leaves the top of the head bare.
   */
  skull?: boolean;
}
type HairStyle =
  'none' | 'short' | 'quiff' | 'parted' | 'curly' | 'bald' | 'thin' | 'long' | 'fringe' | 'bun' | 'tail' | 'waves';
/**
 * The Record type demands an entry for each name in HairStyle. `none` is empty, so whoever draws
 * hair must cope with both parts missing.
 */
export const HAIR: Record<HairStyle, Hair> = {
  none: {},
  short: {
    // The path runs up one side over the crown and returns along the hairline, so its second half
    // decides how much brow is seen.
    front: (c) =>
      solid(
        'M-25 -2C-29 -25 -21 -38.5 1 -38.5C21 -38.5 29 -25 25 -2C24 -9 22.5 -14 19 -18C9 -14 -8 -14 -18 ' +
          '-19C-21.5 -14 -24 -9 -25 -2Z',
        c,
      ) + shine('M-14 -31Q-4 -36 8 -34'),
  },
  quiff: {
    // The cropped sides come first and let a little of the skin through; the full tuft then covers
    // their upper edge.
    front: (c) =>
      path(
        'M-25 0C-29 -16 -26 -28 -19 -31L19 -31C26 -28 29 -16 25 0C24 -8 22 -14 20 -18H-20C-22 -14 -24 -8 -25 0Z',
        c,
        'opacity=".72"',
      ) +
      solid(
        'M-21 -17C-29 -29 -20 -42 -3 -41C10 -48 30 -41 25 -25C24 -21 22 -18 20 -16C15 -23 4 -21 -6 -23C-12 -24 ' +
          '-18 -21 -21 -17Z',
        c,
      ) +
      shine('M-15 -32Q-2 -40 14 -36'),
  },
  parted: {
    front: (c) =>
      solid(
        'M-25 -2C-29 -23 -22 -38 -4 -39C17 -40 30 -28 25 -2C24 -9 22 -14 19 -18C7 -16 -5 -19 -11 -28C-12 -20 -18 ' +
          '-17 -21 -14C-23 -11 -24 -7 -25 -2Z',
        c,
      ) + shine('M0 -33Q10 -34 17 -27'),
  },
  curly: {
    // The first eight circles follow the head from one temple to the other, the last three fill
    // the gap above the brow. Each pair below them becomes a small arc of light: 3, -39 gives a
    // curve from 0, -37 over 3, -40 to 6, -38.
    front: (c) =>
      [
        [-24, -8, 5],
        [-24, -17, 7],
        [-19, -27, 8],
        [-9, -33, 8.5],
        [2, -35, 9],
        [13, -31, 8.5],
        [21, -23, 7.5],
        [24, -13, 6],
        [-10, -22, 6],
        [1, -24, 7],
        [12, -21, 6],
      ]
        .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${c}"/>`)
        .join('') +
      (
        [
          [-19, -30],
          [-8, -36],
          [3, -39],
          [14, -34],
        ] as const
      )
        .map(([x, y]) => shine(`M${x - 3} ${y + 2}Q${x} ${y - 1} ${x + 3} ${y + 1}`, 0.2))
        .join(''),
  },
  bald: {
    // Only the hair at the right is written out and `both` supplies the left. The glint on the
    // scalp stays outside of it, as light falls from one side.
    front: (c) =>
      both(path('M25 3C29 -7 28 -15 24 -20C23 -13 23 -5 22.5 2Z', c)) +
      '<ellipse cx="-7" cy="-25" rx="8" ry="4" fill="#fff" opacity=".35" transform="rotate(-16 -7 -25)"/>',
    skull: true,
  },
  thin: {
    // The strands across the scalp are thin, half-clear lines in the hair's own colour, so that
    // skin shows between them.
    front: (c) =>
      both(solid('M25 3C30 -8 30 -22 20 -30C17 -28 16 -24 17 -20C20 -14 22 -6 22.5 3Z', c)) +
      line('M-12 -31Q0 -36 12 -31M-9 -28.5Q0 -32 9 -28.5', c, 2, 'opacity=".7"'),
    skull: true,
  },
  long: {
    // Reaches down to 50, well below the neck, so it has to be drawn before the clothes if it is
    // to fall behind them.
    back: (c) => solid('M-28 -8C-34 -42 34 -42 28 -8C31 14 36 30 32 50H-32C-36 30 -31 14 -28 -8Z', c),
    // Both halves meet at 0, -33, the parting; the two shines mirror each other about it.
    front: (c) =>
      solid(
        'M0 -39.5C-21 -39.5 -32 -24 -27 9C-26 -3 -20 -12 -12 -17C-6 -21 -1 -26 0 -33C1 -26 6 -21 12 -17C20 -12 ' +
          '26 -3 27 9C32 -24 21 -39.5 0 -39.5Z',
        c,
      ) +
      shine('M-20 -22Q-16 -32 -7 -34') +
      shine('M20 -22Q16 -32 7 -34'),
  },
  fringe: {
    // Like the long hair at the top, but it ends at 30, about where the shoulders begin.
    back: (c) => solid('M-28 -8C-34 -42 34 -42 28 -8C32 10 32 24 27 30H-27C-32 24 -32 10 -28 -8Z', c),
    front: (c) =>
      solid(
        'M-27 8C-32 -26 -18 -40 0 -40C18 -40 32 -26 27 8C26 -2 24 -8 21 -12C15 -9 8 -10 3 -13C-3 -9 -14 -8 -21 ' +
          '-11C-24 -8 -26 -2 -27 8Z',
        c,
      ) + shine('M-17 -27Q-2 -35 14 -30'),
  },
  bun: {
    // The knot reaches down to -31 while the swept hair starts at -38, so the front covers the
    // join.
    back: (c) =>
      solid('M0 -52C11 -52 16 -45 15 -39C14 -33 8 -31 0 -31C-8 -31 -14 -33 -15 -39C-16 -45 -11 -52 0 -52Z', c),
    front: (c) => solid(SWEPT, c) + shine('M-17 -24Q-10 -33 0 -34'),
  },
  tail: {
    // Sticks out at the right only, so this style isn't symmetrical.
    back: (c) => solid('M12 -33C40 -46 50 -16 38 14C37 -2 31 -12 18 -20Z', c),
    front: (c) => solid(SWEPT, c) + shine('M-17 -24Q-10 -33 0 -34'),
  },
  waves: {
    // Three circles a side, which show past the cheeks as soon as the head covers their inner
    // halves.
    back: (c) =>
      [
        [-27, 4, 9],
        [-28, -8, 9],
        [27, 4, 9],
        [28, -8, 9],
        [-24, 14, 7],
        [24, 14, 7],
      ]
        .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${c}"/>`)
        .join(''),
    front: (c) =>
      solid(
        'M-26 2C-34 -8 -32 -30 -17 -36C-6 -44 14 -43 21 -34C33 -28 33 -8 26 2C25 -8 22 -14 17 -18C10 -20 6 -24 2 ' +
          '-28C-4 -20 -14 -17 -20 -15C-23 -11 -25 -5 -26 2Z',
        c,
      ) + shine('M-18 -28Q-8 -36 2 -36'),
  },
};

/** In one colour or two. */
type Worn = (c: string, c2: string) => string;
/**
 * Every hat is called with two colours and takes what it needs: only the cap uses the second, and
 * the straw hat uses neither.
 */
export const HATS: Record<'peci' | 'blangkon' | 'udeng' | 'cap' | 'caping' | 'band' | 'phones', Worn> = {
  // The body and its lit top have fixed colours; `c` only tints the band along the lower edge.
  peci: (c) =>
    path('M-25.5 -13L-21.5 -40Q0 -46.5 21.5 -40L25.5 -13Q0 -21.5 -25.5 -13Z', '#1F1533') +
    path('M-20.5 -37.5Q0 -44 20.5 -37.5L19.8 -33.5Q0 -40 -19.8 -33.5Z', '#6A5A96', 'opacity=".75"') +
    path('M-25.5 -13L-24.8 -18Q0 -26 24.8 -18L25.5 -13Q0 -21.5 -25.5 -13Z', c),
  // Javanese head cloth: folded batik, two wings crossing over the brow
  blangkon: (c) =>
    solid('M-27 -9C-31 -31 -17 -42 1 -42C19 -42 31 -30 27 -9Q0 -23 -27 -9Z', c) +
    path('M-27 -9C-31 -31 -17 -42 1 -42C19 -42 31 -30 27 -9Q0 -23 -27 -9Z', 'url(#kawung-s)', 'opacity=".5"') +
    solid('M-27 -9C-28 -14 -27 -18 -26 -21C-14 -25 -4 -28 3 -33L8 -24Q-8 -21 -27 -9Z', mix(c, '#1C0726', 0.25)) +
    solid('M27 -9C28 -14 27 -18 26 -21C14 -25 4 -28 -3 -33L-6 -24Q10 -21 27 -9Z', mix(c, '#1C0726', 0.12)) +
    line('M-27 -9Q0 -23 27 -9', '#FFD470', 1.6),
  // Balinese head cloth with its knot standing up
  udeng: (c) =>
    solid('M3 -28C-8 -38 -6 -50 2 -54C3 -48 8 -46 15 -51C17 -42 12 -32 7 -27Z', c) +
    solid('M-27 -8C-28 -18 -26 -25 -23 -28Q2 -38 23 -27C26 -24 28 -18 27 -8Q0 -22 -27 -8Z', c) +
    line('M-26 -14Q0 -28 26 -14M-24 -22Q-8 -30 3 -30', '#E0A23A', 1.8) +
    line('M4 -30L5 -46', mix(c, '#8A5A2A', 0.45), 1.5),
  // Crown, seams and emblem come before the peak, which is the same colour a little darkened and
  // overlaps the crown's lower edge.
  cap: (c, c2) =>
    solid('M-26 -13C-30 -37 -15 -44 0 -44C15 -44 30 -37 26 -13Q0 -22 -26 -13Z', c) +
    line('M-11 -41Q-16 -30 -14 -18M11 -41Q16 -30 14 -18', '#1C0726', 1.2, 'opacity=".3"') +
    at(0, -30, kawung(8, c2)) +
    solid('M-28 -13Q0 -25 28 -13Q35 -8 31 -4Q0 -17 -31 -4Q-35 -8 -28 -13Z', mix(c, '#1C0726', 0.2)) +
    '<circle cy="-44" r="2.2" fill="#FFF3DA"/>',
  // farmer's straw hat
  caping: () =>
    path('M-50 -7Q0 -30 50 -7Q0 -17 -50 -7Z', '#8A4F1E') +
    solid('M-50 -8L-5 -46Q0 -49 5 -46L50 -8Q0 -26 -50 -8Z', '#F0C068') +
    line(
      'M-2 -47L-30 -15M2 -47L30 -15M0 -47V-21M-24 -30Q0 -40 24 -30M-37 -18Q0 -34 37 -18',
      '#B97A2C',
      1.2,
      'opacity=".7"',
    ),
  // A strip and no more: hair above and below it stays in sight, so it goes with a hairstyle and
  // doesn't replace one.
  band: (c) => solid('M-26 -14C-26 -19 -25 -22 -24 -25Q0 -36 24 -25C25 -22 26 -19 26 -14Q0 -26 -26 -14Z', c),
  // `c` colours the pads alone. The light line is drawn within the broad dark one, which makes the
  // bow look round.
  phones: (c) =>
    line('M-28 -4C-33 -54 33 -54 28 -4', '#2A1B47', 6) +
    line('M-28 -8C-32 -50 32 -50 28 -8', '#6B5A9E', 1.8) +
    both(
      '<rect x="22" y="-12" width="11" height="20" rx="5.5" fill="#2A1B47"/>' +
        `<rect x="25" y="-10" width="7" height="16" rx="3.5" fill="${c}"/>`,
    ),
};
/** A head scarf lies behind and before the face; c2 is the band under it. */
export const scarfBack = (c: string): string =>
  solid(
    'M0 -40C-28 -40 -34 -14 -31 6C-30 24 -40 36 -46 52H46C40 36 30 24 31 6C34 -14 28 -40 0 -40Z',
    mix(c, '#1C0726', 0.16),
  );

/** Cloth around the face. */
const FRAME =
  'M0 -38C-26 -38 -31 -14 -28.5 5C-26 22 -12 33 0 35C12 33 26 22 28.5 5C31 -14 26 -38 0 -38ZM0 -25.5C15 ' +
  '-25.5 22 -17 22 -6C22 11 11 24 0 24C-11 24 -22 11 -22 -6C-22 -17 -15 -25.5 0 -25.5Z';

/**
 * The band under the scarf goes first, so the cloth hides its upper rim. FRAME is an outer and an
 * inner loop, and the evenodd rule keeps the inner one open for the face; the shading repeats both
 * path and rule, or it would not match the cloth. Style 2 lets one end hang down to 60 at the
 * right, and any other number gives the cloth wrapped across the chest.
 */
export const scarfFront = (c: string, c2: string, style: number): string =>
  path('M-21 -15C-17 -29 17 -29 21 -15C12 -22 -12 -22 -21 -15Z', c2) +
  path(FRAME, c, 'fill-rule="evenodd"') +
  path(FRAME, 'url(#volume)', 'fill-rule="evenodd"') +
  (style === 2
    ? solid(
        'M-25 14C-16 30 4 36 25 20C32 34 36 46 36 60H8C10 48 4 42 -10 40C-22 38 -27 27 -25 14Z',
        mix(c, '#ffffff', 0.1),
      ) + line('M22 27Q27 42 27 56M14 33Q18 44 18 56', '#1C0726', 1.2, 'opacity=".2"')
    : solid('M-26 12C-14 31 9 36 27 23C27 42 -10 52 -36 38C-30 30 -27 22 -26 12Z', mix(c, '#ffffff', 0.08)) +
      line('M-22 26Q-2 41 22 32M-28 34Q-8 46 16 41', '#1C0726', 1.2, 'opacity=".2"')) +
  shine('M-19 -24Q-12 -33 0 -34', 0.25);

/**
 * The base of all the clothes. The neckline dips between -11 and 11 at about 27, and the collars
 * below are drawn to those points, so moving it means moving them too. The lower edge at 64 is a
 * plain cut.
 */
const SHOULDERS = 'M-52 64C-50 40 -33 31 -11 27.5Q0 37 11 27.5C33 31 50 40 52 64Z';
/**
 * The first colour is the cloth and the second the trim; darker and lighter parts are mixed from
 * the cloth, so they follow any colour given.
 */
export const CLOTHES: Record<'koko' | 'tee' | 'hoodie' | 'shirt' | 'batik' | 'kebaya', Worn> = {
  // The buttons take the cloth's colour because they sit on the strip, which has the trim's.
  koko: (c, c2) =>
    solid(SHOULDERS, c) +
    path('M-11 27Q0 36 11 27L13 31.5Q0 43 -13 31.5Z', c2) +
    line('M0 38V62', c2, 2.6) +
    [44, 52].map((y) => `<circle cy="${y}" r="1.5" fill="${c}"/>`).join(''),
  tee: (c, c2) => solid(SHOULDERS, c) + line('M-13 27.5Q0 42 13 27.5', c2, 3.2),
  // The hood's back comes before the shoulders, which cover its lower half, and the lighter rim
  // goes over them. The two cords differ in length by 2 on purpose of looking loose, so they
  // aren't mirrored.
  hoodie: (c, c2) =>
    solid('M-26 33C-30 22 -20 19 -12 23Q0 36 12 23C20 19 30 22 26 33Q0 54 -26 33Z', mix(c, '#1C0726', 0.25)) +
    solid(SHOULDERS, c) +
    solid('M-24 29Q-18 24 -11 27Q0 40 11 27Q18 24 24 29Q14 46 0 48Q-14 46 -24 29Z', mix(c, '#ffffff', 0.14)) +
    line('M-6 43V56M6 43V54', c2, 2),
  // The strip down the middle is drawn before the collar, whose two wings meet at 0, 38 and hide
  // its upper end.
  shirt: (c, c2) =>
    solid(SHOULDERS, c) +
    path('M-4 36H4L5.5 60H-5.5Z', c2) +
    path('M-11 26L0 38L-9 47L-18 30ZM11 26L0 38L9 47L18 30Z', mix(c, '#ffffff', 0.5)),
  // The shoulders are filled twice, with the colour and then with the half-clear pattern, so one
  // pattern serves every cloth.
  batik: (c, c2) =>
    solid(SHOULDERS, c) +
    path(SHOULDERS, 'url(#kawung-s)', 'opacity=".55"') +
    path('M-11 26L0 38L-9 46L-18 30ZM11 26L0 38L9 46L18 30Z', c2) +
    line('M0 39V60', c2, 1.8),
  // The darker wedge is the opening at the neck. Its border is one line drawn twice: broad in the
  // trim's colour, then thin with dashes of 0.5 and gaps of 3, which look like stitches.
  kebaya: (c, c2) =>
    solid(SHOULDERS, c) +
    path('M-12 27.2Q0 33 12 27.2L0 54Z', mix(c, '#1C0726', 0.35)) +
    line('M-13 27L0 55L13 27', c2, 3.2) +
    line('M-13 27L0 55L13 27', '#B9600F', 1, 'stroke-dasharray=".5 3"'),
};
