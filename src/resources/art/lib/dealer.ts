/*
 * Draws a dealer in layers: body, head, sleeved arms, hands and floating hearts, each a separate
 * string of SVG for the caller to stack. They share one coordinate system, so the pieces fit
 * without further placing. An arm is computed from three joints, which armLine turns into a centre
 * line with widths and limb into an outline. Hands are drawn round their own wrist and then moved
 * to the end of the matching arm, so the coordinates of the two tables have to change together.
 */
import { cardFan } from './cards';
import { tileFan } from './dominoes';
import { type Features, line, path, SKIN, solid } from './faces';
import { frangipani, kawung } from './ornaments';
import { mix } from './palette';
import { person } from './person';
import { at } from './svg';

/** The wrist is at (0, 0). Open and flat hands point up, resting ones to the right. */
type Hand = [string, string, string];
/**
 * Colours come in as light, middle and dark, so one drawing can serve other skins. Fingers are
 * mostly drawn before the palm, which then covers their roots.
 */
const HANDS = {
  open: ([l, m, d]: Hand) =>
    line('M-5 -14L-8.4 -26.5M-1.7 -15L-2.6 -30.4M1.9 -15L3.2 -29.6M5.3 -14L8.6 -25', l, 4.7) +
    line('M4.6 -5L13.4 -14', l, 5.2) +
    path('M-5.5 3C-7 -3 -8.4 -10 -7.5 -16H7.6C8.6 -10 7.8 -4 5.5 3Z', l) +
    line('M-3.5 -16L-3.2 -12.5M.1 -16.5V-13M3.7 -16L3.4 -12.5', d, 0.9, 'opacity=".5"') +
    line('M5.4 -7.5Q1 -6 -.6 -1M-5.6 -9Q0 -11 5.6 -9.6', m, 1.1),
  flat: ([l, m, d]: Hand) =>
    line('M-3 -6Q-8 -10 -8.6 -16', l, 4.8) +
    line('M5.4 -10Q8 -18 7.4 -25', m, 4.6) +
    line('M2 -10Q5 -20 4 -29M-1.4 -9Q.6 -20 -.6 -27', l, 4.8) +
    path('M-5 4C-7 -2 -6 -9 -2 -13H7C9 -6 7.4 0 5 4Z', l) +
    line('M1 -25Q2.4 -18 .8 -12M5.6 -23Q6 -16 4.6 -11', d, 0.8, 'opacity=".45"'),
  // Each pair is a finger's height at the knuckle and the reach of its tip. For [-0.8, 24] the
  // finger runs from (11, -0.8) to (24, 1.6), with the nail at (24.8, 1.7).
  rest: ([l, , d]: Hand, nail: string) =>
    path('M-3 -5C4 -8 10 -7.6 14 -5L13 7C8 8 2 7 -3 5Z', l) +
    (
      [
        [-4.4, 22],
        [-0.8, 24],
        [2.8, 23],
        [6, 20],
      ] as const
    )
      .map(
        ([y, x]) =>
          line(`M11 ${y}L${x} ${y + 2.4}`, l, 4.2) +
          `<ellipse cx="${x + 0.8}" cy="${y + 2.5}" rx="1.6" ry="1.2" fill="${nail}"/>`,
      )
      .join('') +
    line('M12 -2.6L20 -.9M12 1L21 2.8M12 4.5L19 6.2', d, 0.8, 'opacity=".5"'),
};

/**
 * The path reaches from -9 to 9 in height, so r / 9 makes r half the height of the heart; r = 4.5
 * halves it, highlight included.
 */
const heart = (x: number, y: number, r: number, c = '#FF4F6E') =>
  at(
    x,
    y,
    path('M0 9C-12 0 -11 -9 -5.5 -9C-2.5 -9 -.6 -7.4 0 -5C.6 -7.4 2.5 -9 5.5 -9C11 -9 12 0 0 9Z', c) +
      '<ellipse cx="-5" cy="-5" rx="2.2" ry="1.5" fill="#fff" opacity=".75"/>',
    r / 9,
  );
type Point = [x: number, y: number];
type Joints = [shoulder: Point, elbow: Point, wrist: Point];

/**
 * Gives a at t = 0 and b at t = 1.
 */
const between = (a: number, b: number, t: number) => a + (b - a) * t;

/** Points along an arm with half its width at each: it gets thinner, and bends in a curve at the elbow. */
function armLine([[ax, ay], [bx, by], [cx, cy]]: Joints): [x: number, y: number, halfWidth: number][] {
  // Half widths at shoulder, elbow and wrist. The points between take mixed values, 8.37 and 6.5,
  // so the sleeve narrows without a step.
  const [wide, middle, thin] = [9, 7.6, 5.6];
  // The bend starts 40% of the way from the elbow back to the shoulder, and ends 40% of the way on
  // to the wrist.
  const [px, py] = [between(bx, ax, 0.4), between(by, ay, 0.4)];
  const [qx, qy] = [between(bx, cx, 0.4), between(by, cy, 0.4)];
  // Seven points on a quadratic curve with the elbow as its control point, so the arm passes
  // inside the elbow without touching it. For the waving arm, with its elbow at (-48, 94), the
  // middle point is about (-46.6, 85.3).
  const bend = Array.from({ length: 7 }, (_, i): [number, number, number] => {
    const t = i / 6;
    const along = (from: number, over: number, to: number) => (1 - t) ** 2 * from + 2 * (1 - t) * t * over + t * t * to;
    return [along(px, bx, qx), along(py, by, qy), middle];
  });
  // Points must stay in order from shoulder to wrist: limb takes directions from neighbours and
  // the shoulder's radius from the first one.
  return [
    [ax, ay, wide],
    [between(ax, px, 0.5), between(ay, py, 0.5), between(wide, middle, 0.45)],
    ...bend,
    [between(qx, cx, 0.5), between(qy, cy, 0.5), between(middle, thin, 0.55)],
    [cx, cy, thin],
  ];
}

/** The outline of an arm, and its two edges without the shoulder. */
function limb(joints: Joints): [shape: string, edges: string] {
  const points = armLine(joints);
  const side = (sign: 1 | -1) =>
    points.map(([x, y, halfWidth], i) => {
      // The direction at a point is that from its previous to its next neighbour; at the ends the
      // point stands in for the missing one.
      const [x0, y0] = points[Math.max(0, i - 1)]!;
      const [x1, y1] = points[Math.min(points.length - 1, i + 1)]!;
      // Dividing by the length makes the offset exactly halfWidth, at right angles to the arm. The
      // 1 avoids a division by zero where both neighbours coincide.
      const out = (sign * halfWidth) / (Math.hypot(x1 - x0, y1 - y0) || 1);
      return `${(x - (y1 - y0) * out).toFixed(1)} ${(y + (x1 - x0) * out).toFixed(1)}`;
    });
  // One side runs down to the wrist and the other is reversed to come back, so that joined they go
  // round the arm without crossing.
  const up = side(1).join('L');
  const down = side(-1).reverse().join('L');
  const shoulder = points[0]![2];
  // The closing arc has the shoulder's half width as radius and so bulges as a half circle away
  // from the arm. The edges are two open lines, which leaves shoulder and wrist without a stroke.
  return [`M${up}L${down}A${shoulder} ${shoulder} 0 0 0 ${side(1)[0]}Z`, `M${up}M${down}`];
}

/** An arm in its sleeve, with a brass cuff turned by degrees. */
function arm(joints: Joints, cloth: string, cuffTurn: number): string {
  const [shape, edges] = limb(joints);
  const cuff =
    '<rect x="-7" y="-4.5" width="14" height="6" rx="3" fill="#9C5217"/>' +
    '<rect x="-7" y="-5" width="14" height="5" rx="2.5" fill="url(#brass)"/>';
  // The edges come first: the sleeve covers the inner half of their stroke, and 1 of the 2 units
  // stays visible outside.
  return (
    line(edges, mix(cloth, '#1C0726', 0.35), 2, 'opacity=".6"') +
    path(shape, cloth) +
    path(shape, 'url(#kawung-s)', 'opacity=".3"') +
    path(shape, 'url(#volume)') +
    at(...joints[2], cuff, 1, cuffTurn)
  );
}

/**
 * The outline dips to (0, 84) at the neck and rises to (0, 104) at the hem, which leaves two
 * openings where bodice and skirt show through.
 */
const BLOUSE =
  'M-12 30C-22 34 -32 35 -37 43C-38 52 -31 60 -30 71C-29 85 -21 92 -21 105C-21 120 -31 126 -34 152H-15L0 ' +
  '104L15 152H34C31 126 21 120 21 105' +
  'C21 92 29 85 30 71C31 60 38 52 37 43C32 35 22 34 12 30L0 84Z';
const SASH =
  'M16 31.5C24 34 30 35 34 39C30 56 27 64 26 76C24 94 28 120 31 152H13C11 120 10 92 13 70C15 56 18 46 16 31.5Z';
export type Pose = 'greet' | 'neutral' | 'kiss';

const [LIGHT, MIDDLE, DARK] = SKIN.a;
const HAND: Hand = [mix(LIGHT, MIDDLE, 0.4), MIDDLE, DARK];
const NAIL = '#E8384A';

/** Neck, bodice, kebaya with its lace, belt and sash. */
export function dealerBody(cloth: string, sash: string): string {
  // Painted from the skin outwards; each later layer covers the edges of those beneath, so the
  // order matters.
  let s =
    path('M-7 12H7V29Q13 32 15 35L0 80L-15 35Q-13 32 -7 29Z', mix(LIGHT, MIDDLE, 0.7)) +
    path('M-7 14H7V29Q0 36 -7 29Z', DARK, 'opacity=".6"');
  s += solid('M-19 56Q0 64 19 56L14 90H-14Z', '#8E1640') + line('M-16 57Q0 64 16 57', '#FFD470', 2.4);
  s +=
    line('M-8 30Q-3 45 0 47Q3 45 8 30', '#F2B23A', 1.3) +
    at(0, 48.5, `<circle r="4.2" fill="#B9600F"/><circle cy="-.4" r="3.7" fill="url(#brass)"/>${kawung(3, '#8E1F45')}`);
  s += path('M-18 100H18L32 152H-32Z', '#5A2418') + path('M-18 100H18L32 152H-32Z', 'url(#kawung-s)', 'opacity=".8"');
  s += solid(BLOUSE, cloth) + path(BLOUSE, 'url(#kawung-s)', 'opacity=".3"');
  // A broad pale line with dots on it: dashes of .1 with the round caps that line sets become dots
  // 1.1 across, one every 3.3.
  s +=
    line('M-12 30L0 84L12 30M0 84V104M-15 152L0 104L15 152', '#FFE39A', 3.6) +
    line('M-12 30L0 84L12 30M0 84V104M-15 152L0 104L15 152', '#B9600F', 1.1, 'stroke-dasharray=".1 3.2"');
  s +=
    solid(SASH, sash) +
    path(SASH, 'url(#kawung-s)', 'opacity=".5"') +
    line(
      'M17.5 33C18.5 48 16 58 14.5 71C12 92 13 120 15 152M32.5 40C28 56 25 64 24.5 76C22.5 94 26 120 29 152',
      '#FFE39A',
      1.4,
    );
  // The belt comes last, as it has to cover both blouse and sash at the waist.
  s +=
    path('M-21.5 99Q0 107 21.5 99Q22.5 104 21.5 110Q0 118 -21.5 110Q-22.5 104 -21.5 99Z', '#7A3F10') +
    path('M-21.5 98.5Q0 106 21.5 98.5V107.5Q0 115 -21.5 107.5Z', 'url(#brass)') +
    line('M-21 100V108.5M21 100V108.5', '#7A3F10', 2.4, 'opacity=".45"') +
    at(0, 107, `<circle r="7" fill="#7A3F10"/><circle cy="-.5" r="6.2" fill="url(#brass)"/>${kawung(5, '#8E1F45')}`);
  return s;
}

/**
 * The kiss closes just the eye on the right of the screen. When dealerHead is told to shut the
 * eyes, that is spread after this entry and replaces the pair.
 */
const FACES: Record<Pose, Features> = {
  greet: { mood: 'smile' },
  neutral: { mood: 'soft' },
  kiss: { mood: 'kiss', eyes: ['open', 'joy'] },
};

/** Her head with the flowers in her hair; shut: lids down, for blinking. */
export const dealerHead = (pose: Pose, shut = false): string =>
  person({
    face: 'heart',
    hair: 'bun',
    hairC: '#2E1626',
    fem: true,
    lip: '#E0324F',
    earring: '#FFD467',
    bare: true,
    bgOff: true,
    ...FACES[pose],
    ...(shut && { eyes: 'shut' }),
  }) + at(22, -26, frangipani(9.5) + at(10, -7, frangipani(6.5)) + at(9, 6, frangipani(5.5)));

/**
 * The shoulder on the right of the screen; mirrored gives the left one, so both arms start at
 * equal height.
 */
const SHOULDER: Point = [31, 46];
const mirrored = ([x, y]: Point): Point => [-x, y];

/** Arms in their sleeves; left and right on the screen. */
export const DEALER_ARMS = {
  leftWaving: (cloth: string) => arm([mirrored(SHOULDER), [-48, 94], [-51, 55]], cloth, -4),
  leftResting: (cloth: string) => arm([mirrored(SHOULDER), [-45, 95], [-17, 109]], cloth, 66),
  // The forearm goes 8 across and 43 up, a lean of about 10.5 degrees, which the cuff follows with
  // 10.
  leftKissing: (cloth: string) => arm([mirrored(SHOULDER), [-46, 91], [-38, 48]], cloth, 10),
  rightResting: (cloth: string) => arm([SHOULDER, [45, 95], [17, 109]], cloth, -66),
  rightHolding: (cloth: string) => arm([SHOULDER, [46, 94], [22, 101]], cloth, -76),
};

/** Hands where they belong, at the wrists of the arms above. */
export const DEALER_HANDS = {
  // The wrist of leftWaving is at (-51, 55); the hand sits 4 higher, so that its heel meets the
  // cuff.
  waving: () => at(-51.5, 51, HANDS.open(HAND), 1.08, -6),
  kissing: () => at(-37.5, 44, HANDS.flat(HAND), 1, -58),
  leftResting: () => at(-14, 110, HANDS.rest(HAND, NAIL), 1, 6),
  // The resting hand points right, so it is mirrored first, inside the group that at then turns
  // and moves.
  rightResting: () => at(14, 110, `<g transform="scale(-1 1)">${HANDS.rest(HAND, NAIL)}</g>`, 1, -4),
  holding: () => at(13, 99, holdingHand(tileFan())),
  holdingCards: () => at(13, 99, holdingHand(cardFan())),
};

/** Her right hand, closed round what she shows. */
function holdingHand(fan: string): string {
  // The palm lies behind the fan and the fingers are drawn after it, which makes the hand seem to
  // close round it.
  return (
    `<ellipse rx="9" ry="8" fill="${MIDDLE}"/>` +
    at(-2, -16, fan) +
    [-5, -1, 3, 7]
      .map(
        (y) =>
          line(`M9 ${y}Q1 ${y - 3} -6 ${y - 0.5}`, HAND[0], 4.4) +
          `<ellipse cx="-6.4" cy="${y - 0.4}" rx="1.6" ry="1.2" fill="${NAIL}"/>`,
      )
      .join('') +
    line('M7 -3Q1 -5 -4 -3.4M7 1Q1 -1 -4 .6M7 5Q1 3 -4 4.6', DARK, 0.8, 'opacity=".5"')
  );
}

/**
 * The hearts get smaller and paler as they rise, from 8 at y = 19 to 4.5 at y = -12.
 */
export const kissHearts = (): string =>
  heart(-55, 19, 8) + heart(-70, 2, 6, '#FF7A9A') + heart(-54, -12, 4.5, '#FFB0C4');
