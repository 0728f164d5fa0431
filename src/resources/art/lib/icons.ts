/*
 * Draws the icons as SVG strings and hands them out by name. An entry of the table joins its
 * shapes in painting order, so what comes later lies on top, and many shapes are drawn twice: a
 * dark copy a little lower or wider, then the lit one, which leaves a rim of shade. Coordinates
 * run from the middle of the box, with y growing downwards. icon() takes a name, passes the
 * drawing function to sym and builds the symbol's id from the same name. Fills such as
 * url(#btn-red) point to definitions that must be present in the SVG that shows the icon.
 */
import { card } from './cards';
import { tile } from './dominoes';
import { coin, stack } from './money';
import { kawung, spark, star } from './ornaments';
import { PEOPLE } from './people';
import { person } from './person';
import { at, sym } from './svg';
import { title } from './text';

/** Icons stand in a box of 64 x 64 and have no outlines: shapes are told apart by light. */
const shadow = '<ellipse cy="27" rx="25" ry="5" fill="#120318" opacity=".35"/>';
/**
 * bgOff stands after the spread, so it wins over a value that the PEOPLE entry may carry itself.
 */
const bust = (p: keyof typeof PEOPLE, x: number, y: number, s: number) =>
  at(x, y, person({ ...PEOPLE[p], bgOff: true }), s);
/**
 * x and y are the upper left corner, not the middle: a plate 54 wide that is to be centred starts
 * at x = -27.
 */
const plate = (x: number, y: number, w: number, h: number, r: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"/>`;
/**
 * Meant to be called twice with the same d: 9 wide in a dark colour and then 6 wide in a light one
 * leaves a rim of 1.5 on either side.
 */
const stroke = (d: string, c: string, w: number) =>
  `<path d="${d}" fill="none" stroke="${c}" stroke-width="${w}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The keys are more than labels: they make up the IconName type and the symbol ids, so a renamed
 * key must be renamed at its callers too. The values are functions, so loading the module draws
 * nothing yet.
 */
const ICONS = {
  // The dark body ends at 26 and the lit one at 24, so a strip of 2 stays visible as the lower
  // edge. Lid, brass rim, straps and lock follow in this order because each covers part of what
  // was drawn before.
  chest: () =>
    shadow +
    '<path d="M-27 -4H27V20Q27 26 21 26H-21Q-27 26 -27 20Z" fill="#6E1338"/>' +
    '<path d="M-27 -4H27V18Q27 24 21 24H-21Q-27 24 -27 18Z" fill="url(#btn-red)"/>' +
    '<path d="M-29 -4C-30 -30 30 -30 29 -4Z" fill="#6E1338"/>' +
    '<path d="M-27 -6C-28 -28 28 -28 27 -6Z" fill="url(#btn-red)"/>' +
    '<path d="M-20 -17C-12 -24 8 -25 18 -19" stroke="#fff" stroke-width="3" stroke-linecap="round" ' +
    'fill="none" opacity=".5"/><rect x="-30" y="-7" width="60" height="8" rx="3" fill="#7A3F10"/>' +
    '<rect x="-29" y="-7" width="58" height="6" rx="2.5" fill="url(#brass)"/>' +
    '<path d="M-20 -20V-7H-13V-23ZM13 -23V-7H20V-20ZM-20 1H-13V24H-20ZM13 1H20V24H13Z" fill="url(#brass)"/>' +
    '<rect x="-8.5" y="-11" width="17" height="19" rx="5" fill="#7A3F10"/>' +
    '<rect x="-7.5" y="-11" width="15" height="17" rx="4.5" fill="url(#brass)"/>' +
    '<circle cy="-4.5" r="2.8" fill="#6E1338"/><path d="M-1.5 -3H1.5L2.5 3H-2.5Z" fill="#6E1338"/>',
  // It has a shadow of its own, because the awning is 74 wide and the common shadow only 50. The
  // coins come before the light rail, which hides whatever of them reaches into its strip from y =
  // 9 to 16.
  shop: () =>
    '<ellipse cy="29" rx="36" ry="6" fill="#120318" opacity=".4"/>' +
    '<path d="M-30 -6H30V22Q30 28 24 28H-24Q-30 28 -30 22Z" fill="url(#wood)"/>' +
    '<path d="M-25 -6H25V10H-25Z" fill="#2A0622"/>' +
    at(-14, 4, coin(9)) +
    at(2, 6, coin(9)) +
    at(15, 3, coin(9)) +
    at(-6, -2, coin(9)) +
    at(9, -4, coin(9)) +
    `<rect x="-33" y="9" width="66" height="7" rx="3.5" fill="url(#wood-light)"/>` +
    at(0, 21, kawung(7, '#FFD470')) +
    '<g><path d="M-30 -32H30L37 -10H-37Z" fill="#8E1640"/>' +
    [0, 1, 2, 3, 4]
      .map((i) => {
        // Corners of one stripe of the awning: a and b on the upper edge, c and d on the lower
        // one. Five stripes share 60 above (12 each) and 74 below (14.8 each), so stripe 0 runs
        // from -30..-18 down to -37..-22.2. Another number of stripes needs both widths changed.
        const a = -30 + i * 12,
          b = a + 12,
          c = -37 + i * 14.8,
          d = c + 14.8;
        // The arc goes back from right to left with a radius of 7.4, half of 14.8, which gives a
        // half circle that hangs down. Even stripes are red, so with five of them both outer ones
        // are red.
        return `<path d="M${a} -32H${b}L${d} -11A7.4 7.4 0 0 1 ${c} -11Z" fill="${i % 2 ? 'url(#ivory)' : 'url(#btn-red)'}"/>`;
      })
      .join('') +
    '<path d="M-30 -32H30L31.5 -27H-31.5Z" fill="#fff" opacity=".4"/></g>',
  free: () =>
    shadow +
    at(-11, 17, stack(['red', 'blue', 'red'], 0.52)) +
    at(12, 18, stack(['green', 'ivory', 'green', 'violet', 'gold'], 0.52)) +
    spark(22, -24, 7) +
    spark(-16, -20, 5),
  // The clip cuts the busts off at y = 27 so that they end on the ground; the shadow stands
  // outside the clipped group and stays whole. The id icf counts for the whole SVG document, so no
  // other drawing may use it. The larger bust is drawn second and stands in front.
  friends: () =>
    '<ellipse cy="28" rx="30" ry="5" fill="#120318" opacity=".35"/><clipPath id="icf">' +
    '<path d="M-40 -40H40V27H-40Z"/></clipPath><g clip-path="url(#icf)">' +
    bust('sari', 13, 2, 0.58) +
    bust('budi', -12, 5, 0.64) +
    '</g>',
  // The handles are one path stroked 7.5 dark and then 4.5 light. They come before the bowl, which
  // covers their open ends at x = 17 and 11 on both sides.
  rank: () =>
    shadow +
    '<path d="M-17 -20C-34 -22 -32 4 -11 4M17 -20C34 -22 32 4 11 4" fill="none" stroke="#9C5217" ' +
    'stroke-width="7.5"/>' +
    '<path d="M-17 -20C-34 -22 -32 4 -11 4M17 -20C34 -22 32 4 11 4" fill="none" stroke="#FFD467" ' +
    'stroke-width="4.5"/><path d="M-5 8H5L8 18H-8Z" fill="#B9701F"/>' +
    '<path d="M-19 -28H19C19 -6 13 11 0 11C-13 11 -19 -6 -19 -28Z" fill="url(#brass)"/>' +
    '<rect x="-21" y="-31" width="42" height="6" rx="3" fill="#FFF0B8"/>' +
    '<path d="M-13 -22C-13 -8 -10 0 -6 5" stroke="#fff" stroke-width="3.6" stroke-linecap="round" ' +
    'fill="none" opacity=".75"/><rect x="-15" y="16" width="30" height="11" rx="4" fill="url(#btn-red)"/>' +
    at(1, -11, star(8.5, 'fill="#D02636"')),
  // The index gives the place in a grid of two by two: odd ones go to the right column, those
  // above 1 to the lower row. Blue has i = 2 and so lands at -12, 11, lower left. The names become
  // part of a gradient id, btn-blue for example, so they must match one that exists.
  more: () =>
    ['amber', 'green', 'blue', 'red']
      .map(
        (t, i) =>
          `<g transform="translate(${i % 2 ? 12 : -12} ${i > 1 ? 11 : -13})">` +
          '<rect x="-10" y="-8" width="20" height="20" rx="6" fill="#1C0726" opacity=".35"/>' +
          `<rect x="-10" y="-10" width="20" height="20" rx="6" fill="url(#btn-${t})"/>` +
          '<rect x="-8" y="-8.5" width="16" height="7" rx="3.5" fill="#fff" opacity=".45"/></g>',
      )
      .join(''),
  // The two sheets begin at the same height but are 49 and 46 high, which leaves an edge of 3
  // below. signin repeats this sheet with another header, so a change of its shape belongs in
  // both.
  activity: () =>
    shadow +
    '<rect x="-26" y="-22" width="52" height="49" rx="9" fill="#B79B7C"/>' +
    '<rect x="-26" y="-22" width="52" height="46" rx="9" fill="url(#ivory)"/>' +
    '<path d="M-26 -8V-13Q-26 -22 -17 -22H17Q26 -22 26 -13V-8Z" fill="url(#btn-red)"/>' +
    '<rect x="-16" y="-29" width="7" height="14" rx="3.5" fill="url(#brass)"/>' +
    '<rect x="9" y="-29" width="7" height="14" rx="3.5" fill="url(#brass)"/>' +
    at(0, 8, star(14, 'fill="#C4510C"')) +
    at(0, 7, star(13, 'fill="url(#btn-amber)"')),
  // The vertical ribbon runs from -17 to 26, over lid and box alike, so it must follow both. The
  // bow comes next and the knot last, because the knot hides the point where the loops meet.
  gift: () =>
    shadow +
    '<rect x="-24" y="-8" width="48" height="34" rx="6" fill="url(#btn-blue)"/>' +
    '<rect x="-28" y="-16" width="56" height="13" rx="5" fill="#194CA0"/>' +
    '<rect x="-28" y="-17" width="56" height="12" rx="5" fill="url(#btn-blue)"/>' +
    '<path d="M-6 -17H6V26H-6Z" fill="url(#btn-amber)"/>' +
    '<path d="M0 -17C-6 -34 -24 -33 -21 -22C-19 -16 -8 -16 0 -17ZM0 -17C6 -34 24 -33 21 -22C19 -16 8 -16 0 ' +
    '-17Z" fill="url(#btn-amber)" stroke="#C4510C" stroke-width="1.5"/>' +
    '<rect x="-6.5" y="-22" width="13" height="9" rx="4" fill="#FFE36E"/>',
  // Both dark arcs are laid down before the coloured ones. 10 under 7 leaves a rim of 1.5 on
  // either side, and each arrowhead is drawn after its arc to cover the round end.
  exchange: () =>
    shadow +
    '<path d="M-16 -12L-8 -21H8L16 -12L0 12Z" fill="url(#btn-blue)"/>' +
    '<path d="M-16 -12H16L0 12Z" fill="#2272D2"/><path d="M-7 -12H7L0 12Z" fill="#7FD8FF"/>' +
    '<path d="M-8 -21L-7 -12H7L8 -21Z" fill="#CDF1FF"/>' +
    '<path d="M-27 2A27 24 0 0 0 14 20" fill="none" stroke="#0C4630" stroke-width="10" ' +
    'stroke-linecap="round"/>' +
    '<path d="M27 -4A27 24 0 0 0 -14 -24" fill="none" stroke="#7A2A10" stroke-width="10" ' +
    'stroke-linecap="round"/>' +
    '<path d="M-27 2A27 24 0 0 0 14 20" fill="none" stroke="#4DBB34" stroke-width="7" ' +
    'stroke-linecap="round"/><path d="M10 9L26 15L14 29Z" fill="#4DBB34" stroke="#0C4630" stroke-width="1.5" ' +
    'stroke-linejoin="round"/>' +
    '<path d="M27 -4A27 24 0 0 0 -14 -24" fill="none" stroke="#FFAE27" stroke-width="7" ' +
    'stroke-linecap="round"/>' +
    '<path d="M-10 -13L-26 -19L-14 -33Z" fill="#FFAE27" stroke="#7A2A10" stroke-width="1.5" ' +
    'stroke-linejoin="round"/>',
  // The hole reverses the usual shading: its dark circle reaches from -26 to -16 and the light one
  // from -24 to -16, so the dark shows above and the hole looks sunk. The bolt keeps its shade
  // below and looks raised.
  flash: () =>
    shadow +
    '<path d="M-4 -30H20Q28 -30 28 -22V2L2 27Q-3 31 -8 27L-27 8Q-31 3 -27 -2Z" fill="#570A28"/>' +
    '<path d="M-4 -31H20Q28 -31 28 -23V0L2 25Q-3 29 -8 25L-27 6Q-31 1 -27 -4Z" fill="url(#btn-red)"/>' +
    '<circle cx="18" cy="-21" r="5" fill="#570A28"/><circle cx="18" cy="-20" r="4" fill="#FFE9D2"/>' +
    '<path d="M6 -19L-14 3H-3L-8 19L13 -4H2Z" fill="#7A2A10" transform="translate(0 1.5)"/>' +
    '<path d="M6 -19L-14 3H-3L-8 19L13 -4H2Z" fill="url(#bar-fill)"/>',
  // One sector is drawn pointing up and turned by 45 degrees per colour, so the list needs exactly
  // eight colours to close the circle. The corner at 9.2, -22.2 lies 22.5 degrees from the
  // vertical and about 24 from the middle, which fits the arc's radius. Colour 2, the blue, is
  // turned by 90 and points right. The red pointer comes last and is not turned.
  wheel: () =>
    '<circle cy="3" r="29" fill="#120318" opacity=".35"/><circle r="29" fill="#7A3F10"/>' +
    '<circle r="28" fill="url(#brass)"/>' +
    ['#EE4438', '#FFF7E6', '#3798EE', '#FFAE27', '#4DBB34', '#FFF7E6', '#9A5BE0', '#FFAE27']
      .map((c, i) => `<path transform="rotate(${i * 45})" d="M0 0L-9.2 -22.2A24 24 0 0 1 9.2 -22.2Z" fill="${c}"/>`)
      .join('') +
    '<circle r="7.5" fill="#7A3F10"/><circle r="6.5" fill="url(#brass)"/>' +
    '<path d="M-6 -32H6L0 -18Z" fill="#D02636" stroke="#fff" stroke-width="1.5" stroke-linejoin="round"/>',
  // The notches span 13, from -6 to 7, which a radius of 6 cannot reach; SVG then enlarges it to
  // 6.5, so they become exact half circles. Sweep 0 makes them cut inwards on both sides. The
  // shadow stays outside the turned group and remains level.
  redeem: () =>
    shadow +
    '<g transform="rotate(-10)">' +
    '<path d="M-28 -17H28V-6A6 6 0 0 0 28 7V18H-28V7A6 6 0 0 0 -28 -6Z" fill="#7A2A10" ' +
    'transform="translate(0 2.5)"/>' +
    '<path d="M-28 -17H28V-6A6 6 0 0 0 28 7V18H-28V7A6 6 0 0 0 -28 -6Z" fill="url(#btn-amber)"/>' +
    '<path d="M10 -13V14" stroke="#7A2A10" stroke-width="2.5" stroke-dasharray="4 4"/>' +
    at(-9, 0, kawung(12, '#fff')) +
    '</g>',
  // The tick is stroked 9 wide in dark green and then 6.5 wide in light green one unit higher, so
  // its shade is heavier below.
  signin: () =>
    shadow +
    '<rect x="-26" y="-22" width="52" height="49" rx="9" fill="#B79B7C"/>' +
    '<rect x="-26" y="-22" width="52" height="46" rx="9" fill="url(#ivory)"/>' +
    '<path d="M-26 -8V-13Q-26 -22 -17 -22H17Q26 -22 26 -13V-8Z" fill="url(#btn-blue)"/>' +
    '<rect x="-16" y="-29" width="7" height="14" rx="3.5" fill="url(#brass)"/>' +
    '<rect x="9" y="-29" width="7" height="14" rx="3.5" fill="url(#brass)"/>' +
    '<path d="M-12 7L-3 16L13 -2" fill="none" stroke="#17703A" stroke-width="9" stroke-linecap="round" ' +
    'stroke-linejoin="round"/>' +
    '<path d="M-12 6L-3 15L13 -3" fill="none" stroke="#4DBB34" stroke-width="6.5" stroke-linecap="round" ' +
    'stroke-linejoin="round"/>',
  // y is the middle of a row: the bar starts at y - 2 and is 4 high, the tick reaches 3 up and
  // down. Rows 0 and 1 get a green tick and row 2 a pale one, so the list looks partly done.
  task: () =>
    shadow +
    '<rect x="-22" y="-24" width="44" height="52" rx="7" fill="url(#wood)"/>' +
    '<rect x="-17" y="-18" width="34" height="41" rx="4" fill="url(#ivory)"/>' +
    '<rect x="-10" y="-30" width="20" height="12" rx="5" fill="url(#brass)"/>' +
    [-8, 3, 14]
      .map(
        (y, i) =>
          `<path d="M-12 ${y}L-9.5 ${y + 3}L-5 ${y - 3}" fill="none" stroke="${i < 2 ? '#2A9A38' : '#CDB28A'}` +
          `" stroke-width="3.6" stroke-linecap="round" stroke-linejoin="round"/><rect x="-1" y="${y - 2}` +
          '" width="14" height="4" rx="2" fill="#C9A67C"/>',
      )
      .join(''),
  // The side folds come before the flap, so the flap lies over them. The darker flap reaches about
  // 3 deeper than the light one and reads as its shade; the seal covers the tip and must stay
  // last.
  mail: () =>
    shadow +
    '<rect x="-28" y="-18" width="56" height="42" rx="7" fill="#B79B7C"/>' +
    '<rect x="-28" y="-20" width="56" height="42" rx="7" fill="url(#ivory)"/>' +
    '<path d="M-26 20L-6 0M26 20L6 0" stroke="#D9BE95" stroke-width="3"/>' +
    '<path d="M-27 -15Q-26 -20 -20 -20H20Q26 -20 27 -15L4 4Q0 7 -4 4Z" fill="#D9BE95"/>' +
    '<path d="M-26 -17Q-25 -20 -20 -20H20Q25 -20 26 -17L4 1Q0 4 -4 1Z" fill="#FFF7E6"/>' +
    '<circle cy="2" r="9" fill="url(#btn-red)"/>' +
    at(0, 2, kawung(6.5, '#FFD9C0')),
  // The dark bubble is not a plain copy: its lower edge is at 15 and moves down by another 1.5,
  // against 13 for the blue one, so 3.5 of it show below.
  feedback: () =>
    shadow +
    '<path d="M-26 -24H26Q32 -24 32 -17V8Q32 15 25 15H4L-10 27V15H-24Q-31 15 -31 8V-17Q-31 -24 -26 -24Z" ' +
    'fill="#132A68" transform="translate(0 1.5)"/>' +
    '<path d="M-25 -25H25Q31 -25 31 -18V6Q31 13 25 13H4L-9 25V13H-25Q-31 13 -31 6V-18Q-31 -25 -25 -25Z" ' +
    'fill="url(#btn-blue)"/>' +
    [-14, 0, 14].map((x) => `<circle cx="${x}" cy="-5" r="5" fill="#fff"/>`).join(''),
  // The transform works from right to left: the shift is applied first and then shrinks with the
  // scale, so 2 becomes 1.76. The scale is needed because the teeth reach 32 and half the stroke
  // adds 1.5: 33.5 x .88 is about 29.5 and fits the box. The stroke with round joins softens the
  // teeth. Both paths hold the same outline and must be changed together.
  gear: () =>
    shadow +
    '<g><path id="g" d="M-5 -30H5L7 -22L14 -19L21 -24L28 -16L23 -9L25 -3L32 -1V8L24 10L21 16L25 23L17 29L11 ' +
    '24L4 26L2 31H-7L-9 24L-15 21L-22 25L-28 17L-23 11L-25 4L-32 2V-7L-24 -9L-21 -15L-25 -22L-17 -28L-11 ' +
    '-23L-7 -24Z" fill="#54474E" stroke="#54474E" stroke-width="3" stroke-linejoin="round" ' +
    'transform="scale(.88) translate(0 2)"/>' +
    '<path d="M-5 -30H5L7 -22L14 -19L21 -24L28 -16L23 -9L25 -3L32 -1V8L24 10L21 16L25 23L17 29L11 24L4 26L2 ' +
    '31H-7L-9 24L-15 21L-22 25L-28 17L-23 11L-25 4L-32 2V-7L-24 -9L-21 -15L-25 -22L-17 -28L-11 -23L-7 -24Z" ' +
    'fill="url(#btn-grey)" stroke="url(#btn-grey)" stroke-width="3" stroke-linejoin="round" ' +
    'transform="scale(.88) translate(0 -1)"/><circle r="12" fill="#54474E"/>' +
    '<circle cy="1" r="10" fill="#3A0D33"/></g>',
  // The handle is drawn first and ends at y = -16, below the upper edge of the bag at -20, so the
  // bag hides its open ends. The buckle overlaps the pocket and therefore follows it.
  novice: () =>
    shadow +
    '<path d="M-14 -16Q-14 -30 0 -30Q14 -30 14 -16" fill="none" stroke="#0C4630" stroke-width="6"/>' +
    '<path d="M-14 -16Q-14 -29 0 -29Q14 -29 14 -16" fill="none" stroke="#A5EA52" stroke-width="3.5"/>' +
    '<rect x="-25" y="-18" width="50" height="45" rx="13" fill="#17703A"/>' +
    '<rect x="-25" y="-20" width="50" height="44" rx="13" fill="url(#btn-green)"/>' +
    '<path d="M-25 -6V-7Q-25 -20 -12 -20H12Q25 -20 25 -7V-6Q0 6 -25 -6Z" fill="#17703A" opacity=".55"/>' +
    '<rect x="-15" y="4" width="30" height="16" rx="6" fill="url(#btn-amber)"/>' +
    '<rect x="-5" y="-6" width="10" height="13" rx="3.5" fill="url(#brass)"/>' +
    at(0, 12.5, star(6, 'fill="#fff"')),
  // Frame and door both end at y = 14, but the frame starts 2 higher and 1 further out, so the
  // dark shows above and beside the door and sets it into the body. The feet start at 21, behind
  // the body, which ends at 24, so no gap opens.
  safe: () =>
    shadow +
    '<rect x="-20" y="21" width="10" height="7" rx="2" fill="#132A68"/>' +
    '<rect x="10" y="21" width="10" height="7" rx="2" fill="#132A68"/>' +
    '<rect x="-27" y="-26" width="54" height="50" rx="9" fill="#194CA0"/>' +
    '<rect x="-27" y="-27" width="54" height="48" rx="9" fill="url(#btn-blue)"/>' +
    '<rect x="-20" y="-20" width="40" height="34" rx="6" fill="#194CA0"/>' +
    '<rect x="-19" y="-18" width="38" height="32" rx="5" fill="url(#btn-blue)"/>' +
    '<circle cy="-2" r="11" fill="#7A3F10"/><circle cy="-3" r="10.5" fill="url(#brass)"/>' +
    '<path d="M0 -10V4M-7 -3H7" stroke="#7A3F10" stroke-width="2.8" stroke-linecap="round"/>' +
    '<circle cy="-3" r="3.5" fill="#FFF3C2"/>',
  // The torn edge goes from 21 to -21 in six steps of 7, alternating between 22 and 27. Both
  // copies of the outline need the same steps, or the shade no longer follows the paper.
  history: () =>
    shadow +
    '<path d="M-21 -26H21V22L14 27L7 22L0 27L-7 22L-14 27L-21 22Z" fill="#B79B7C" transform="translate(0 ' +
    '2)"/><path d="M-21 -26H21V22L14 27L7 22L0 27L-7 22L-14 27L-21 22Z" fill="url(#ivory)"/>' +
    at(-10, -14, coin(6.5)) +
    '<rect x="0" y="-17" width="14" height="5" rx="2.5" fill="#C9A67C"/>' +
    '<rect x="-15" y="-2" width="29" height="5" rx="2.5" fill="#DCC094"/>' +
    '<rect x="-15" y="8" width="20" height="5" rx="2.5" fill="#DCC094"/>',
  // y is the middle of a light bar, 6 high and so starting at y - 3; the dark one lies 2 lower.
  // The light bars together reach from -12 to 12 and stand centred.
  menu: () =>
    [-9, 0, 9]
      .map(
        (y) =>
          `<rect x="-13" y="${y - 1}" width="26" height="6" rx="3" fill="#2A0A2C"/><rect x="-13" y="${y - 3}` +
          '" width="26" height="6" rx="3" fill="#FFF3DA"/>',
      )
      .join(''),
  // 9 under 5.5 leaves 1.75 all round; the shift of 1.5 turns this into 3.25 below and 0.25 above.
  // Like menu, minus and back, it stands without a ground shadow.
  plus: () =>
    '<path d="M0 -9V9M-9 0H9" stroke="#0C4630" stroke-width="9" stroke-linecap="round" ' +
    'transform="translate(0 1.5)"/>' +
    '<path d="M0 -9V9M-9 0H9" stroke="#fff" stroke-width="5.5" stroke-linecap="round"/>',
  // Length, widths and shift equal those of the plus, so that the two look like a pair side by
  // side; change them together.
  minus: () =>
    '<path d="M-9 0H9" stroke="#0C4630" stroke-width="9" stroke-linecap="round" transform="translate(0 1.5)"/>' +
    '<path d="M-9 0H9" stroke="#fff" stroke-width="5.5" stroke-linecap="round"/>',
  // 18 under 11 leaves 3.5 around the arrow. With the shift of 2.5 the dark end reaches 19 + 9 +
  // 2.5 = 30.5, just inside the box, so there is little room for a heavier stroke.
  back: () =>
    '<path d="M9 -19L-12 0L9 19" fill="none" stroke="#2A0A2C" stroke-width="18" stroke-linecap="round" ' +
    'stroke-linejoin="round" transform="translate(0 2.5)"/>' +
    '<path d="M9 -19L-12 0L9 19" fill="none" stroke="#FFF3DA" stroke-width="11" stroke-linecap="round" ' +
    'stroke-linejoin="round"/>',
  // The bubble is 34 wide against 62 in feedback, and it has no ground shadow. Both paths are the
  // same outline, so edit them together.
  talk: () =>
    '<path d="M-11 -13H11Q17 -13 17 -7V4Q17 10 11 10H2L-7 17V10H-11Q-17 10 -17 4V-7Q-17 -13 -11 -13Z" ' +
    'fill="#132A68" transform="translate(0 2)"/>' +
    '<path d="M-11 -13H11Q17 -13 17 -7V4Q17 10 11 10H2L-7 17V10H-11Q-17 10 -17 4V-7Q-17 -13 -11 -13Z" ' +
    'fill="url(#ivory)"/><circle cx="-8" cy="-1.5" r="2.6" fill="#2272D2"/>' +
    '<circle cy="-1.5" r="2.6" fill="#2272D2"/><circle cx="8" cy="-1.5" r="2.6" fill="#2272D2"/>',
  // the table menu, the chat tabs and the profile
  home: () =>
    shadow +
    plate(-21, -8, 42, 35, 5, '#B79B7C') +
    plate(-21, -8, 42, 32, 5, 'url(#ivory)') +
    plate(-7, 4, 14, 20, 4, 'url(#wood)') +
    '<path d="M-32 -4L-4 -29Q0 -32 4 -29L32 -4Q34 1 28 1H-28Q-34 1 -32 -4Z" fill="#931531"/>' +
    '<path d="M-32 -7L-4 -31Q0 -34 4 -31L32 -7Q33 -2 28 -2H-28Q-33 -2 -32 -7Z" fill="url(#btn-red)"/>' +
    at(0, -12, kawung(8, '#FFD9C0')),
  // The second arc is the first turned by half a circle: all its coordinates have the opposite
  // sign, and the same holds for the arrowheads. Both dark arcs come before the blue ones, so no
  // outline cuts across a blue arc.
  swap: () =>
    shadow +
    '<ellipse cy="3" rx="20" ry="13" fill="#451518"/><ellipse rx="20" ry="13" fill="url(#wood-light)"/>' +
    '<ellipse rx="15" ry="9" fill="url(#card-ludra)"/>' +
    stroke('M-27 -8A30 27 0 0 1 18 -22', '#132A68', 9) +
    stroke('M27 8A30 27 0 0 1 -18 22', '#132A68', 9) +
    stroke('M-27 -8A30 27 0 0 1 18 -22', '#3798EE', 6) +
    stroke('M27 8A30 27 0 0 1 -18 22', '#3798EE', 6) +
    '<path d="M13 -33L30 -18L9 -12ZM-13 33L-30 18L-9 12Z" fill="#3798EE" stroke="#132A68" stroke-width="1.5" ' +
    'stroke-linejoin="round"/>',
  // The legs start at y = 11 while the dark seat ends at 12; this overlap of 1 keeps them joined
  // to the seat.
  stand: () =>
    shadow +
    plate(-20, 2, 40, 10, 5, '#6E1338') +
    plate(-20, 0, 40, 9, 4.5, 'url(#btn-red)') +
    plate(-17, 11, 6, 16, 3, '#7A3320') +
    plate(11, 11, 6, 16, 3, '#7A3320') +
    '<path d="M0 -35L17 -17H8V-4Q0 0 -8 -4V-17H-17Z" fill="#0C4630" transform="translate(0 2)"/>' +
    '<path d="M0 -35L17 -17H8V-5Q0 -1 -8 -5V-17H-17Z" fill="url(#btn-green)" stroke="#A5EA52" ' +
    'stroke-width="1.5" stroke-linejoin="round"/>',
  // The pale gloss lies under the question mark, so the mark keeps its full white.
  help: () =>
    shadow +
    '<circle cy="1" r="27" fill="#132A68"/><circle cy="-1.5" r="26.5" fill="url(#btn-blue)"/>' +
    '<ellipse cy="-15" rx="17" ry="8" fill="#fff" opacity=".35"/>' +
    title('?', 0, -1, 42, { fill: '#fff', stroke: '#194CA0', sw: 4 }),
  // The teeth are a second shape on top of the dark mouth; they begin 2 below its upper edge and
  // are narrower, so a dark line stays around them.
  smile: () =>
    shadow +
    '<circle cy="1" r="27" fill="#C4510C"/><circle cy="-1" r="26.5" fill="url(#btn-amber)"/>' +
    '<ellipse cx="-9" cy="-6" rx="3.6" ry="5" fill="#6E2A10"/>' +
    '<ellipse cx="9" cy="-6" rx="3.6" ry="5" fill="#6E2A10"/>' +
    '<path d="M-14 4Q0 8 14 4Q12 19 0 19Q-12 19 -14 4Z" fill="#8E1F35"/>' +
    '<path d="M-12 6Q0 9 12 6L10.5 10Q0 12.5 -10.5 10Z" fill="#fff"/>',
  // The outline is the same as that of the blue bubble in feedback, but here the dark copy is only
  // shifted by 1.5 and shows less below.
  quick: () =>
    shadow +
    '<path d="M-25 -25H25Q31 -25 31 -18V6Q31 13 25 13H4L-9 25V13H-25Q-31 13 -31 6V-18Q-31 -25 -25 -25Z" ' +
    'fill="#0C4630" transform="translate(0 1.5)"/>' +
    '<path d="M-25 -25H25Q31 -25 31 -18V6Q31 13 25 13H4L-9 25V13H-25Q-31 13 -31 6V-18Q-31 -25 -25 -25Z" ' +
    'fill="url(#btn-green)"/><path d="M5 -22L-11 -2H-1L-5 10L12 -9H2Z" fill="#FFF3C2"/>',
  // Rows are paired with their colour first; the middle one, y = -2, is golden. Without the as
  // const, y and c would both be typed string | number and would not fit plate. y - 2.5 centres
  // the bar of 5 on its dot.
  log: () =>
    shadow +
    plate(-27, -24, 54, 50, 9, '#461541') +
    plate(-27, -25, 54, 48, 9, 'url(#btn-plum)') +
    [-14, -2, 10]
      .map((y) => [y, y === -2 ? '#FFD467' : '#FFF3DA'] as const)
      .map(([y, c]) => `<circle cx="-16" cy="${y}" r="4" fill="${c}"/>${plate(-8, y - 2.5, 24, 5, 2.5, c)}`)
      .join(''),
  // The amber sector runs clockwise from the top to 8, 24.2, about 162 degrees or 45 percent of
  // the circle. The large-arc flag is 0, which holds only below 180 degrees: a share above one
  // half needs a 1 there. The pale circle on top turns the pie into a ring.
  ratio: () =>
    shadow +
    '<circle cy="1" r="27" fill="#0C4630"/><circle cy="-1" r="26.5" fill="url(#btn-green)"/>' +
    '<path d="M0 -1V-27.5A26.5 26.5 0 0 1 8 24.2Z" fill="url(#btn-amber)"/>' +
    '<circle cy="-1" r="12" fill="#FFF7E6"/>',
  // The two tiles lean apart, by -14 and 12 degrees, and the right one is drawn last and lies in
  // front.
  tiles: () => shadow + at(-11, 2, tile(5, 3), 0.4, -14) + at(11, 0, tile(6, 6), 0.42, 12),
  // Arranged like the tiles, with the king in front of the ace.
  cards: () => shadow + at(-10, 2, card('A', 'heart'), 0.42, -12) + at(11, 1, card('K', 'spade'), 0.42, 11),
  // The handle goes first so that the bag covers its ends. The dark plate ends at 27 and the amber
  // one at 24; the pale flap has the same left edge and width as the amber plate, so their sides
  // line up.
  bag: () =>
    shadow +
    '<path d="M-13 -14Q-13 -31 0 -31Q13 -31 13 -14" fill="none" stroke="#7A3F10" stroke-width="6"/>' +
    '<path d="M-13 -14Q-13 -30 0 -30Q13 -30 13 -14" fill="none" stroke="#FFD467" stroke-width="3.5"/>' +
    plate(-26, -16, 52, 43, 11, '#7A2A10') +
    plate(-26, -18, 52, 42, 11, 'url(#btn-amber)') +
    plate(-26, -18, 52, 15, 8, '#FFE9A0') +
    at(0, 9, kawung(12, '#8E1640')),
  // Two colours only: the lens is a dark circle of 12 with a light one of 6.4 on it, which leaves
  // a dark ring of 5.6.
  camera: () =>
    '<path d="M-24 -12H-12L-8 -20H8L12 -12H24Q28 -12 28 -8V16Q28 20 24 20H-24Q-28 20 -28 16V-8Q-28 -12 -24 -12Z" ' +
    'fill="#FFF3DA"/><circle cy="4" r="12" fill="#6C2559"/><circle cy="4" r="6.4" fill="#FFF3DA"/>',
  // Drawn upright and small, 24 from end to end, then enlarged to 52.8 and turned by 40 degrees,
  // which brings the tip to the lower left. Numbers inside the group are therefore in units of
  // 2.2.
  pencil: () =>
    '<g transform="rotate(40) scale(2.2)"><rect x="-4" y="-12" width="8" height="4" rx="1.5" fill="#FF8B72"/>' +
    '<rect x="-4" y="-9" width="8" height="13" fill="url(#btn-amber)"/>' +
    '<path d="M-4 4H4L0 12Z" fill="#FFF3DA"/><path d="M-1.5 9H1.5L0 12Z" fill="#2A0622"/></g>',
};

/**
 * Derived from the table, so a new entry is a valid name at once and a misspelt one fails to
 * compile.
 */
export type IconName = keyof typeof ICONS;
/**
 * Object.keys is typed as string[], hence the cast. The names come in the order in which the table
 * lists them.
 */
export const ICON_NAMES = Object.keys(ICONS) as IconName[];
/** An icon in a 64 x 64 box. */
export const icon = (k: IconName, s = 1): string => sym(`sym-icon-${k}`, ICONS[k], s);
