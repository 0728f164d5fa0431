import { ROOM_COUNT, roomBoard } from '../lib/rooms';
import { rect } from '../lib/svg';
import type { Picture } from '../Picture';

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
  {
    path: 'rooms/players',
    w: 20,
    h: 22,
    draw: () =>
      '<circle cy="-3.5" r="4.8" fill="#A5EA52"/><path d="M-8.5 8.5Q-8.5 2 0 2Q8.5 2 8.5 8.5Z" fill="#A5EA52"/>',
  },
];
