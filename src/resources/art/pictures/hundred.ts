import { diceBoard } from '../../../shared/diceBoard';
import { heroHundred } from '../lib/entries';
import { bulbSign, diceFields, handField, jackpotPlate, litFrame, ownPlate, tick } from '../lib/hundred';
import { chip, stack } from '../lib/money';
import { CHIPS, type ChipKind } from '../lib/palette';
import { signboard } from '../lib/rooms';
import { at } from '../lib/svg';
import type { Picture } from '../Picture';

/** The dearer, the more there is to win. */
const ROOMS: [tone: ChipKind, prize: () => string][] = [
  ['blue', () => stack(['blue', 'ivory', 'blue', 'gold'], 1.2)],
  [
    'red',
    () =>
      at(-44, 6, stack(['red', 'gold', 'red'], 1.05)) + at(44, 0, stack(['gold', 'red', 'gold', 'red', 'gold'], 1.05)),
  ],
  ['night', heroHundred],
];
const BOARD = { w: 236, h: 440, prizeY: -124 };

/** What the tables for a hundred players have beside those of all tables. */
export const pictures: Picture[] = [
  { path: 'hundred/field', w: 184, h: 176, draw: () => handField(180, 172) },
  { path: 'hundred/lit', w: 64, h: 64, draw: () => litFrame(52, 52), insets: [22, 22, 22, 22] },
  { path: 'hundred/jackpot', w: 220, h: 76, draw: jackpotPlate },
  { path: 'hundred/own', w: 204, h: 78, draw: ownPlate },
  { path: 'hundred/sign-1', w: 216, h: 76, draw: () => bulbSign(0) },
  { path: 'hundred/sign-2', w: 216, h: 76, draw: () => bulbSign(1) },
  ...ROOMS.map(([tone, prize], i) => ({
    path: `hundred/board-${i}`,
    w: 240,
    h: 472,
    draw: () => signboard(tone, BOARD.w, BOARD.h) + at(0, BOARD.prizeY, prize()),
    density: 1.5,
  })),
  { path: 'hundred/tick', w: 28, h: 28, draw: tick },
  ...(Object.keys(CHIPS) as ChipKind[]).map((kind) => ({
    path: `hundred/chip-${kind}`,
    w: 92,
    h: 108,
    draw: () => chip(kind, 43, false),
  })),
  { path: 'hundred/fields', w: 872, h: 400, draw: () => diceFields(diceBoard, 26), alone: true },
];
