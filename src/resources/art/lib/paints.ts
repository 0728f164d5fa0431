import { CHIPS, GAMES, mix, PIPS, TONES } from './palette';

/** Shared gradients and patterns: everything is painted with these, by id. */
type Stop = [offset: number, colour: string, opacity?: number];

const stops = (list: Stop[]) =>
  list
    .map(([offset, colour, opacity]) => {
      const alpha = opacity === undefined ? '' : ` stop-opacity="${opacity}"`;
      return `<stop offset="${offset}" stop-color="${colour}"${alpha}/>`;
    })
    .join('');

/** From top to bottom, or from left to right. */
const lin = (id: string, list: Stop[], direction: 'v' | 'h' = 'v') =>
  `<linearGradient id="${id}" x1="0" y1="0" ${direction === 'v' ? 'x2="0" y2="1"' : 'x2="1" y2="0"'}>` +
  `${stops(list)}</linearGradient>`;

const rad = (id: string, list: Stop[], place = '') =>
  `<radialGradient id="${id}" ${place}>${stops(list)}</radialGradient>`;

const even = (id: string, ...colours: string[]) =>
  lin(
    id,
    colours.map((colour, i): Stop => [i / (colours.length - 1), colour]),
  );

/** The felts of these two would shout over a whole table. */
const DEEPER: Record<string, number> = { hundred: 0.5, dice: 0.3 };

function felt(game: string, middle: string, deep: string, dark: string): string {
  const q = DEEPER[game] ?? 0;
  const list: Stop[] = [
    [0, mix(middle, deep, q)],
    [0.55, mix(middle, deep, q + (1 - q) * 0.55)],
    [1, dark],
  ];
  return rad(`felt-${game}`, list, 'cx=".5" cy=".42" r=".72"');
}

export const gradients = [
  ...Object.entries(TONES).map(([tone, [top, middle, bottom]]) => even(`btn-${tone}`, top, middle, bottom)),
  ...Object.entries(GAMES).flatMap(([game, [light, middle, deep, dark]]) => [
    lin(`card-${game}`, [
      [0, light],
      [0.42, middle],
      [1, deep],
    ]),
    felt(game, middle, deep, dark),
  ]),
  ...Object.entries(PIPS).map(([n, [light, dark]]) => even(`pip-${n}`, dark, light)),
  ...Object.entries(CHIPS).map(([kind, [light, middle, dark]]) =>
    lin(`chip-${kind}`, [
      [0, light],
      [0.45, middle],
      [1, mix(middle, dark, 0.45)],
    ]),
  ),
  // materials
  lin('brass', [
    [0, '#FFF3C2'],
    [0.3, '#FAD067'],
    [0.62, '#DB932F'],
    [1, '#9C5217'],
  ]),
  lin(
    'brass-h',
    [
      [0, '#B56A1E'],
      [0.22, '#FFE59A'],
      [0.5, '#F2B744'],
      [0.78, '#FFE59A'],
      [1, '#B56A1E'],
    ],
    'h',
  ),
  lin('gold-text', [
    [0, '#FFFBE0'],
    [0.45, '#FFE27A'],
    [0.55, '#FFC23A'],
    [1, '#FF9A1E'],
  ]),
  lin('lacquer', [
    [0, '#8C2A5C'],
    [0.12, '#6D1C4C'],
    [0.6, '#4C113B'],
    [1, '#35092D'],
  ]),
  lin('bar', [
    [0, '#74214F'],
    [0.2, '#54143F'],
    [1, '#2C0828'],
  ]),
  lin('paper', [
    [0, '#FFFAEC'],
    [1, '#FBEBCB'],
  ]),
  lin('row', [
    [0, '#FFFFFF'],
    [1, '#FFF4DC'],
  ]),
  lin('well', [
    [0, '#E7CC9F'],
    [0.3, '#F3DFB9'],
    [1, '#F8E9CB'],
  ]),
  lin('ivory', [
    [0, '#FFFFFA'],
    [0.6, '#FFF7E6'],
    [1, '#F5E3C3'],
  ]),
  lin('cardface', [
    [0, '#FFFFFF'],
    [1, '#F7EEDF'],
  ]),
  lin('wood', [
    [0, '#A4502B'],
    [0.35, '#7C3320'],
    [1, '#451518'],
  ]),
  lin('wood-light', [
    [0, '#E39A50'],
    [0.5, '#BD6A31'],
    [1, '#8A3F22'],
  ]),
  // people: one gradient per skin, and light from above for anything in a flat colour
  lin('skin-a', [
    [0, '#FFDDB8'],
    [1, '#F2B487'],
  ]),
  lin('skin-b', [
    [0, '#F6C598'],
    [1, '#DC9663'],
  ]),
  lin('skin-c', [
    [0, '#E0A679'],
    [1, '#B9784D'],
  ]),
  lin('skin-d', [
    [0, '#BF8660'],
    [1, '#93603F'],
  ]),
  lin('volume', [
    [0, '#fff', 0.26],
    [0.4, '#fff', 0],
    [1, '#1C0726', 0.3],
  ]),
  // light
  lin('gloss', [
    [0, '#fff', 0.62],
    [0.55, '#fff', 0.2],
    [1, '#fff', 0.04],
  ]),
  lin('gloss-soft', [
    [0, '#fff', 0.34],
    [1, '#fff', 0],
  ]),
  lin('rim', [
    [0, '#fff', 0.9],
    [0.35, '#fff', 0.15],
    [0.7, '#fff', 0],
    [1, '#fff', 0.18],
  ]),
  lin('shade-up', [
    [0, '#1C0726', 0],
    [1, '#1C0726', 0.78],
  ]),
  lin('shade-down', [
    [0, '#1C0726', 0.7],
    [1, '#1C0726', 0],
  ]),
  rad('glow-lantern', [
    [0, '#FFE9A0', 0.95],
    [0.3, '#FFB347', 0.5],
    [1, '#FF7A2E', 0],
  ]),
  rad('glow-white', [
    [0, '#fff', 0.95],
    [0.35, '#FFF3C4', 0.45],
    [1, '#FFE08A', 0],
  ]),
  rad(
    'ray-fade',
    [
      [0, '#FFF3C4', 0.5],
      [0.45, '#FFF3C4', 0.22],
      [1, '#FFF3C4', 0],
    ],
    'gradientUnits="userSpaceOnUse" cx="0" cy="0" r="540"',
  ),
  rad(
    'sun-ray',
    [
      [0, '#FFF3B0', 1],
      [0.55, '#FFF0A0', 0.85],
      [1, '#FFE08A', 0],
    ],
    'gradientUnits="userSpaceOnUse" cx="0" cy="0" r="94"',
  ),
  rad(
    'vignette',
    [
      [0, '#140520', 0],
      [0.62, '#140520', 0.06],
      [1, '#140520', 0.62],
    ],
    'cx=".5" cy=".45" r=".75"',
  ),
  lin('beam', [
    [0, '#FFF3C4', 0],
    [0.35, '#FFF3C4', 0.35],
    [1, '#FFF3C4', 0.75],
  ]),
  lin('sky', [
    [0, '#150C38'],
    [0.34, '#3A1A68'],
    [0.6, '#83286F'],
    [0.8, '#D6525A'],
    [1, '#FF9A55'],
  ]),
  lin('blessed-night', [
    [0, '#0A1338'],
    [0.42, '#123B63'],
    [0.72, '#1B7A78'],
    [1, '#E8B45C'],
  ]),
  lin('feast-evening', [
    [0, '#2C1B5E'],
    [0.3, '#A23A74'],
    [0.5, '#FF9C5E'],
    [0.62, '#FFD98A'],
  ]),
  lin('meadow', [
    [0, '#7CC24A'],
    [0.5, '#2F8F4A'],
    [1, '#0F5648'],
  ]),
  lin('winter-night', [
    [0, '#141144'],
    [0.36, '#35308A'],
    [0.62, '#7A5FB5'],
    [0.8, '#F0A9B4'],
  ]),
  lin('snow', [
    [0, '#FFFFFF'],
    [0.4, '#DCE9FF'],
    [1, '#8F9FD6'],
  ]),
  lin('bar-fill', [
    [0, '#FFE36E'],
    [0.5, '#FFB027'],
    [1, '#F47F12'],
  ]),
  lin('bar-fill-green', [
    [0, '#B8F066'],
    [0.5, '#55C23A'],
    [1, '#2B9A3A'],
  ]),
].join('');

/** The kawung flower in rows: white for large surfaces, gold and small for cloth and wood. */
export const patterns = `
<pattern id="kawung" width="48" height="48" patternUnits="userSpaceOnUse"><g fill="#fff">
<path d="M2.5 2.5C13 3 20.5 10 21.5 21.5C10 20.5 3 13 2.5 2.5Z"/>
<path d="M45.5 2.5C45 13 38 20.5 26.5 21.5C27.5 10 35 3 45.5 2.5Z"/>
<path d="M2.5 45.5C3 35 10 27.5 21.5 26.5C20.5 38 13 45 2.5 45.5Z"/>
<path d="M45.5 45.5C35 45 27.5 38 26.5 26.5C38 27.5 45 35 45.5 45.5Z"/>
<path d="M24 1L26 4 24 7 22 4ZM24 41L26 44 24 47 22 44ZM4 21L6 24 4 27 2 24ZM44 21L46 24 44 27 42 24Z"/></g></pattern>
<pattern id="kawung-s" width="16" height="16" patternUnits="userSpaceOnUse"><g fill="#FFD9A0" transform="scale(.3333)">
<path d="M2.5 2.5C13 3 20.5 10 21.5 21.5C10 20.5 3 13 2.5 2.5ZM45.5 2.5C45 13 38 20.5 26.5 21.5C27.5 10 35 3 45.5 2.5ZM2.5
 45.5C3 35 10 27.5 21.5 26.5C20.5 38 13 45 2.5 45.5ZM45.5 45.5C35 45 27.5 38 26.5 26.5C38 27.5 45 35 45.5 45.5Z"/></g></pattern>`;
