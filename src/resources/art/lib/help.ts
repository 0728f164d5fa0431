/*
 * Draws the small examples that explain the rules of tile, card and dice games, as strings of SVG
 * markup centred on the origin. The tile examples are put together from tileLine for tiles on the
 * table, hand for tiles held and head for a player; the dice examples build on diceRow. The
 * examples are fixed pictures: which tile is lit, crossed out or worth a number is written down by
 * hand and not worked out from the rules.
 */
import { card, type Suit } from './cards';
import { diceCup, diceDish, dieFace, wonBetField } from './dice';
import { tile, tileHalo } from './dominoes';
import { coin } from './money';
import { crown } from './ornaments';
import { type GAMES, mix } from './palette';
import { PEOPLE, type PersonName } from './people';
import { person } from './person';
import { at, box, f } from './svg';
import { tick } from './tableParts';
import { title } from './text';

/**
 * The order counts in a line: the second number of a tile has to equal the first of the next, as
 * in [2, 5], [5, 6]. Nothing checks this.
 */
type Pips = readonly [number, number];

/** A piece of the game's felt that an example lies on. */
export const helpFelt = (w: number, h: number, game: keyof typeof GAMES, example: string): string =>
  box(w, h, 18, `fill="${mix('#451518', '#2A0622', 0.4)}"`) +
  box(w - 4, h - 4, 16, `fill="url(#felt-${game})"`) +
  `<g opacity=".06">${box(w - 4, h - 4, 16, 'fill="url(#kawung)"')}</g>${example}`;

const cross =
  '<circle r="13" fill="#fff"/><circle r="11" fill="url(#btn-red)"/>' +
  '<path d="M-4 -4L4 4M4 -4L-4 4" stroke="#fff" stroke-width="3.5" stroke-linecap="round"/>';
/**
 * Darkens a tile that can't be played. It has the size of an upright tile, 71 by 131, and goes
 * after the tile in the string to lie on it.
 */
const cover = '<rect x="-35.5" y="-65.5" width="71" height="131" rx="11" fill="#2A0A33" opacity=".5"/>';
const arrow = (w: number) =>
  `<path d="M${-w / 2} 0H${w / 2 - 8}M${w / 2 - 16} -9L${w / 2 - 4} 0L${w / 2 - 16} 9" fill="none" stroke="#FFE08A" ` +
  'stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>';

/**
 * The numbers in lit count the tiles alone; a free place at the start doesn't shift them.
 */
interface LineOptions {
  /** Lit tiles, by their place in the line. */
  lit?: readonly number[];
  /** A place that is free for the tile, before the first. */
  isOpenAtStart?: 'lying' | 'standing';
}

/** Tiles laid one after another; doubles stand. */
function tileLine(tiles: readonly Pips[], scale: number, { lit = [], isOpenAtStart }: LineOptions = {}): string {
  const widthOf = ([a, b]: Pips) => (a === b ? 71 : 131);
  const places: (Pips | 'open')[] = isOpenAtStart ? ['open', ...tiles] : [...tiles];
  const openWidth = isOpenAtStart === 'standing' ? 71 : 131;
  const widths = places.map((place) => (place === 'open' ? openWidth : widthOf(place)));
  let x = -widths.reduce((sum, width) => sum + width, 0) / 2;
  return places
    .map((place, i) => {
      // x is the left edge of the current place and starts at minus half the total width, which
      // centres the line. Widths of 131, 71, 131 and 131 make 464, so x starts at -232 and the
      // middles are -166.5, -65.5, 35.5 and 166.5, all before scaling.
      const middle = x + widths[i]! / 2;
      x += widths[i]!;
      // The index is looked up in tiles because i is one too high when a free place comes first.
      // The lookup goes by identity, so each tile must be its own array. The halo comes first, to
      // lie under its tile.
      const drawn =
        place === 'open'
          ? `<g opacity=".6">${tileHalo(isOpenAtStart === 'lying')}</g>`
          : (lit.includes(tiles.indexOf(place)) ? tileHalo(place[0] !== place[1]) : '') +
            tile(...place, place[0] !== place[1]);
      return at(f(middle * scale), 0, drawn, scale);
    })
    .join('');
}

/**
 * Tiles stand 78 apart, which leaves 7 between them; three of them lie at -78, 0 and 78 times the
 * scale.
 */
const hand = (tiles: readonly Pips[], scale: number, isCovered = false) =>
  tiles
    .map((pips, i) => at((i - (tiles.length - 1) / 2) * 78 * scale, 0, tile(...pips) + (isCovered ? cover : ''), scale))
    .join('');

/**
 * The picture is clipped to a radius of 50 and then scaled, so 28 gives 0.56; the ring is drawn
 * outside that group and keeps its width of 3.5. The clip's id is the same for every head, so its
 * circle must stay the same too: change the size through r.
 */
const head = (name: PersonName, r: number) =>
  `${at(
    0,
    0,
    `<clipPath id="head"><circle r="50"/></clipPath><g clip-path="url(#head)">${person(PEOPLE[name])}</g>`,
    r / 50,
  )}<circle r="${r}" fill="none" stroke="url(#brass)" stroke-width="3.5"/>`;

/** A line with two open ends, a tile that fits and one that doesn't. */
export const matching = (): string =>
  at(
    -110,
    -18,
    tileLine(
      [
        [2, 5],
        [5, 5],
        [5, 6],
        [6, 3],
      ],
      0.58,
      { lit: [0, 3] },
    ),
  ) +
  at(126, -10, tileHalo() + tile(3, 4), 0.62) +
  at(216, -10, tile(1, 0) + cover, 0.62) +
  at(126, 52, tick) +
  at(216, 52, cross);

/** Who has nothing that fits pays who laid last. */
export const passing = (): string =>
  at(
    -206,
    0,
    tileLine(
      [
        [2, 5],
        [5, 6],
      ],
      0.5,
      { lit: [0, 1] },
    ),
  ) +
  at(
    -50,
    0,
    hand(
      [
        [1, 3],
        [0, 4],
        [3, 3],
      ],
      0.56,
      true,
    ),
  ) +
  at(50, 0, head('budi', 28)) +
  at(130, 0, arrow(76)) +
  at(128, -22, coin(13)) +
  at(212, 0, head('dewi', 28));

/** Nobody can go on: the pips are counted. */
export const deadEnd = (): string =>
  at(
    0,
    -54,
    tileLine(
      [
        [5, 5],
        [5, 2],
        [2, 6],
        [6, 5],
      ],
      0.46,
    ),
  ) +
  [
    {
      x: -170,
      who: 'dewi' as const,
      tiles: [
        [1, 2],
        [0, 3],
      ] as Pips[],
      hasWon: true,
    },
    {
      x: 80,
      who: 'agus' as const,
      tiles: [
        [4, 4],
        [1, 3],
      ] as Pips[],
      hasWon: false,
    },
  ]
    .map(({ x, who, tiles, hasWon }) =>
      at(x, 28, head(who, 26) + at(80, 0, hand(tiles, 0.46)) + (hasWon ? at(0, -32, crown(), 0.36) : '')),
    )
    .join('');

/** The last tile is laid. */
export const goneOut = (): string =>
  at(
    -90,
    0,
    tileLine(
      [
        [6, 2],
        [2, 5],
        [5, 1],
      ],
      0.56,
      { lit: [2] },
    ),
  ) +
  at(96, -4, head('budi', 28) + at(0, -34, crown(), 0.38)) +
  at(
    196,
    -10,
    box(
      74,
      74,
      12,
      'fill="none" stroke="#EFFFF6" stroke-opacity=".55" stroke-width="3" stroke-dasharray="9 8" stroke-linecap="round"',
    ),
  );

/** How the last tile lies, by what the hand counts. */
export const LAST_TILES: Record<number, () => string> = {
  // Both ends show a 5 and both are crossed out; no tile is lit, since here the line is closed.
  1: () =>
    tileLine(
      [
        [5, 1],
        [1, 6],
        [6, 5],
      ],
      0.42,
    ) +
    at(-88, -24, cross, 0.9) +
    at(88, -24, cross, 0.9),
  2: () =>
    tileLine(
      [
        [6, 2],
        [2, 5],
        [5, 1],
      ],
      0.42,
      { lit: [2] },
    ),
  3: () =>
    tileLine(
      [
        [6, 2],
        [2, 5],
        [5, 5],
      ],
      0.42,
      { lit: [2] },
    ),
  // The lit [5, 1] would also fit the 1 at the start, so a lying place is held free there. Four
  // lengths of 131 make this the longest line, hence the smaller scale.
  4: () =>
    tileLine(
      [
        [1, 4],
        [4, 5],
        [5, 1],
      ],
      0.39,
      { lit: [2], isOpenAtStart: 'lying' },
    ),
  // A double that fits both ends: the first tile opens with a 5 as well, and the free place is a
  // standing one, 71 wide.
  5: () =>
    tileLine(
      [
        [5, 2],
        [2, 5],
        [5, 5],
      ],
      0.42,
      { lit: [2], isOpenAtStart: 'standing' },
    ),
};

/** Four tiles in two pairs. */
export const pairs = (tiles: readonly Pips[], scale = 0.42): string =>
  at(-44, 0, hand(tiles.slice(0, 2), scale)) + at(44, 0, hand(tiles.slice(2), scale));

/** Two pairs and the plates on which a table shows their worth. */
export function pairsWorth(): string {
  const plate = (value: number) =>
    box(54, 54, 13, 'fill="url(#brass)"') +
    box(48, 48, 10, 'fill="#2A0622"') +
    title(String(value), 0, 0, 34, { fill: '#FFD800' });
  const pair = (tiles: readonly Pips[], value: number) => at(-40, 0, hand(tiles, 0.56)) + at(48, 0, plate(value));
  // The worth is passed in by hand below and must change with the tiles. The left pips add up to
  // 19 and show 9, the last digit; the right ones add up to 6.
  const [left, right]: Pips[][] = [
    [
      [4, 5],
      [6, 4],
    ],
    [
      [1, 2],
      [0, 3],
    ],
  ];
  return at(-130, 0, pair(left!, 9)) + at(130, 0, pair(right!, 6));
}

/**
 * The middle of the row lies on the origin for odd and even counts: three cards at 0.5 stand at
 * -44, 0 and 44, two at -22 and 22. No cards give an empty string.
 */
export const cardRow = (cards: readonly (readonly [string, Suit])[], scale = 0.5): string =>
  cards.map(([rank, suit], i) => at((i - (cards.length - 1) / 2) * 88 * scale, 0, card(rank, suit), scale)).join('');

export const diceRow = (faces: readonly number[], scale = 0.8): string =>
  faces.map((face, i) => at((i - (faces.length - 1) / 2) * 74 * scale, 0, dieFace(face), scale)).join('');

/** The cup is lifted, and the dice lie in their dish. */
export const diceUncovered = (faces: readonly number[]): string =>
  at(-172, 6, diceCup(), 0.56) + at(64, 8, diceDish(), 0.86) + at(64, 0, diceRow(faces, 0.84));

/** A throw, the field that it won, and what that brings. */
export const diceWon = (faces: readonly number[], bet: number, won: number): string =>
  at(-200, 0, diceRow(faces, 0.7)) +
  at(-76, 0, arrow(44)) +
  at(24, 0, wonBetField(110, 68)) +
  title(String(sum(faces)), 24, -9, 34, { fill: '#fff' }) +
  at(24, 22, box(92, 20, 10, 'fill="url(#btn-green)"')) +
  title(bet.toLocaleString('en'), 24, 22, 16, { fill: '#fff' }) +
  title(`+${won.toLocaleString('en')}`, 178, 0, 38, { fill: '#FFD45E' });

const sum = (faces: readonly number[]): number => faces.reduce((total, face) => total + face, 0);
