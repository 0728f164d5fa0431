import { diceBoard } from '../../../shared/diceBoard';
import type { Suit } from '../lib/cards';
import * as help from '../lib/help';
import { diceFields } from '../lib/hundred';
import type { GAMES } from '../lib/palette';
import { at } from '../lib/svg';
import type { Picture } from '../Picture';

type Cards = readonly (readonly [string, Suit])[];

const WIDE = 584;
const SMALL = 232;

const example = (name: string, w: number, h: number, game: keyof typeof GAMES, draw: () => string): Picture => ({
  path: `help/${name}`,
  w,
  h,
  density: 1.5,
  draw: () => help.helpFelt(w, h, game, draw()),
});

/** Five cards from "10h Jh Qh Kh Ah". */
const hand = (text: string): Cards => {
  const suits: Record<string, Suit> = { h: 'heart', d: 'diamond', s: 'spade', c: 'club' };
  return text.split(' ').map((name) => [name.slice(0, -1), suits[name.at(-1)!]!] as const);
};

const POKER: Record<string, string> = {
  'royal-flush': '10h Jh Qh Kh Ah',
  'straight-flush': '5s 6s 7s 8s 9s',
  quad: '9h 9s 9d 9c 4h',
  'full-house': 'Kh Ks Kd 7c 7h',
  flush: '2d 5d 8d Jd Kd',
  straight: '4h 5c 6s 7d 8h',
  set: '8h 8s 8c 3d Js',
  'two-pair': 'Qh Qc 5s 5d 9h',
  pair: 'Ah Ac 4d 7s Jc',
  'high-card': 'As 3h 6c 9d Qs',
};

const KORRIN: Record<string, readonly (readonly [number, number])[]> = {
  'six-devil': [
    [0, 6],
    [1, 5],
    [2, 4],
    [3, 3],
  ],
  'twin-cards': [
    [1, 1],
    [2, 2],
    [4, 4],
    [6, 6],
  ],
  'small-cards': [
    [0, 0],
    [0, 1],
    [1, 1],
    [0, 3],
  ],
};

/** Throws that somebody has guessed. */
const DICE: Record<string, readonly number[]> = {
  half: [1, 2, 5],
  4: [1, 1, 2],
  5: [1, 1, 3],
  6: [1, 2, 3],
  7: [2, 2, 3],
  8: [1, 3, 4],
  9: [2, 3, 4],
  one: [5],
  two: [5, 5],
  three: [5, 5, 5],
  'any-triple': [3, 3, 3],
  triple: [6, 6, 6],
};

/** Examples in the help pages; what they say is written live. */
export const pictures: Picture[] = [
  example('matching', WIDE, 156, 'ludra', help.matching),
  example('passing', WIDE, 104, 'ludra', help.passing),
  example('dead-end', WIDE, 190, 'ludra', help.deadEnd),
  example('gone-out', WIDE, 124, 'ludra', help.goneOut),
  ...Object.entries(help.LAST_TILES).map(([times, draw]) => example(`last-${times}`, SMALL, 84, 'ludra', draw)),
  ...Object.entries(KORRIN).map(([name, tiles]) =>
    example(`korrin-${name}`, SMALL, 84, 'korrin', () => help.pairs(tiles)),
  ),
  ...Object.entries(POKER).map(([name, text]) =>
    example(`orvel-${name}`, SMALL, 74, 'orvel', () => help.cardRow(hand(text))),
  ),
  example('korrin-pairs', WIDE, 104, 'korrin', () => help.pairsWorth()),
  example('vindle-points', WIDE, 92, 'vindle', () => help.cardRow(hand('Ah 3s 5d 9c'), 0.6)),
  example('dice', WIDE, 132, 'dice', () => help.diceUncovered([1, 3, 4])),
  example('dice-fields', WIDE, 284, 'dice', () => at(0, -2, diceFields(diceBoard, 26), 0.64)),
  example('dice-won', WIDE, 92, 'dice', () => help.diceWon([1, 3, 4], 1000, 7760)),
  ...Object.entries(DICE).map(([name, faces]) =>
    example(`dice-${name}`, 150, 48, 'dice', () => help.diceRow(faces, 0.52)),
  ),
];
