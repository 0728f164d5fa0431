import { card } from '../lib/cards';
import { tile } from '../lib/dominoes';
import { lacquer } from '../lib/frames';
import { ROOM_COUNT, roomBoard } from '../lib/rooms';
import { at, box, rect } from '../lib/svg';
import type { Picture } from '../Picture';

/** What is played in a room, small in its corner. */
const GAMES: [string, () => string][] = [
  ['domino', () => at(0, 0, tile(6, 6), 0.28, 12)],
  ['korrin', () => at(-7, 1, tile(4, 5), 0.24, -12) + at(7, 0, tile(6, 3), 0.24, 12)],
  ['cards', () => at(-6, 1, card('A', 'spade'), 0.26, -10) + at(7, 0, card('K', 'heart'), 0.26, 12)],
];

export const pictures: Picture[] = [
  ...Array.from({ length: ROOM_COUNT }, (_, i) => ({
    path: `rooms/board-${i + 1}`,
    w: 240,
    h: 262,
    draw: () => roomBoard(i),
    density: 1.5,
  })),
  {
    path: 'rooms/top',
    w: 1000,
    h: 86,
    alone: true,
    density: 1.5,
    draw: () =>
      rect(-500, -43, 1000, 72, 0, 'fill="url(#bar)"') +
      `<g opacity=".07">${rect(-500, -43, 1000, 72, 0, 'fill="url(#kawung)"')}</g>` +
      rect(-500, 28, 1000, 3, 0, 'fill="url(#brass)"') +
      rect(-500, 31, 1000, 12, 0, 'fill="url(#shade-down)" opacity=".5"'),
  },
  // the market lies in the dark while a list is open
  { path: 'rooms/shade', w: 16, h: 16, draw: () => rect(-8, -8, 16, 16, 0, 'fill="#16051F" opacity=".45"') },
  { path: 'rooms/tab', w: 146, h: 82, draw: () => lacquer(130, 64, 18) },
  {
    path: 'rooms/tab-on',
    w: 146,
    h: 82,
    draw: () =>
      box(134, 68, 20, 'fill="#1C0726" opacity=".35"', 0, 5) +
      box(132, 66, 19, 'fill="#2A0622"') +
      box(130, 64, 18, 'fill="#F2952B"') +
      box(124, 58, 15, 'fill="url(#paper)"'),
  },
  ...GAMES.map(([name, draw]) => ({ path: `rooms/game-${name}`, w: 44, h: 44, draw })),
  {
    path: 'rooms/players',
    w: 20,
    h: 22,
    draw: () =>
      '<circle cy="-3.5" r="4.8" fill="#A5EA52"/><path d="M-8.5 8.5Q-8.5 2 0 2Q8.5 2 8.5 8.5Z" fill="#A5EA52"/>',
  },
];
