/*
 * Builds one row of the odds list: a frame, a picture for each letter of type, and the odds. Three
 * letters stand at x -95, -48 and -1; the odds end at 111, 12 before the right edge.
 */
import { Node } from '../../engine';
import { COLOR, frame, picture, title } from '../../kit';
import type { SlotHelp } from './slotRequests';

const WIDTH = 246;
const HEIGHT = 84;

/** Three pictures, and how many times the bet they pay. */
export function slotHelpItem({ type, odds }: SlotHelp['odds'][number], isBest: boolean): Node {
  return new Node({
    name: 'SlotHelpItem',
    width: WIDTH,
    height: HEIGHT,
    children: [
      frame(isBest ? 'row-on' : 'row', WIDTH, HEIGHT),
      ...[...type].map((letter, i) => picture(`slot/${letter}`, { x: -95 + 47 * i, scale: 0.78 })),
      title(`X${odds}`, { x: WIDTH / 2 - 12, size: 25, color: COLOR.amount, align: 'right' }),
    ],
  });
}
