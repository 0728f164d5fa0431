import { stack } from './money';
import { rays } from './ornaments';
import { CHIPS, type ChipKind, mix } from './palette';
import { at, box, rect } from './svg';

/** The stakes of a room list, from the smallest on: the colour of the board and what is piled up on it. */
const ROOMS: { tone: ChipKind; chips: ChipKind[] }[] = [
  { tone: 'blue', chips: ['ivory', 'blue'] },
  { tone: 'green', chips: ['blue', 'green', 'blue'] },
  { tone: 'red', chips: ['green', 'red', 'green', 'red'] },
  { tone: 'violet', chips: ['red', 'violet', 'red', 'violet', 'gold'] },
  { tone: 'night', chips: ['violet', 'night', 'violet', 'night', 'violet', 'gold'] },
  { tone: 'gold', chips: ['gold', 'gold', 'night', 'gold', 'gold', 'gold'] },
];
export const ROOM_COUNT = ROOMS.length;

export function signboard(tone: ChipKind, w = 236, h = 236): string {
  const [, middle, dark] = CHIPS[tone];
  return (
    box(w, h, 26, 'fill="#16051F" opacity=".5"', 0, 10) +
    box(w, h, 26, 'fill="#3A1210"', 0, 6) +
    box(w - 3, h - 3, 24.5, 'fill="#9C5217"', 0, 5.5) +
    box(w, h, 26, 'fill="#2A0622"') +
    box(w - 3, h - 3, 24.5, 'fill="url(#brass)"') +
    box(w - 11, h - 11, 20.5, `fill="${dark}"`) +
    `<clipPath id="board">${box(w - 14, h - 14, 19)}</clipPath><g clip-path="url(#board)">` +
    box(w - 14, h - 14, 19, `fill="${mix(middle, dark, 0.62)}"`) +
    at(0, 88 - h / 2, rays((190 * h) / 236, 14, 0.1)) +
    `<circle cy="${84 - h / 2}" r="104" fill="url(#glow-white)" opacity=".5"/>` +
    `<g opacity=".08">${box(w, h, 0, 'fill="url(#kawung)"')}</g>` +
    `${rect(-w / 2, h / 2 - 110, w, 110, 0, 'fill="url(#shade-up)"')}</g>` +
    box(w - 17, h - 17, 18, 'fill="none" stroke="url(#rim)" stroke-width="2.5"')
  );
}

/** The board of a room, with space for the stake and two small lines at its foot. */
export function roomBoard(index: number): string {
  const { tone, chips } = ROOMS[index]!;
  const many = chips.length > 3;
  const behind = chips.slice(0, chips.length - 2);
  return (
    signboard(tone) +
    (many ? at(-50, -18, stack(behind, 0.92)) + at(50, -16, stack(behind.slice(1), 0.92)) : '') +
    at(0, many ? -6 : -12, stack(chips, many ? 1.12 : 1.4))
  );
}
