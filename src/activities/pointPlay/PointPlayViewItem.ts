import { g } from '../../core/context';
import { Button, type Node } from '../../engine';
import { frame, text, title } from '../../kit';
import { openPlayer } from '../../shell/openPlayer';
import type { PointPlayRow } from './pointPlay';
import { placeMark, prizeParts } from './rankParts';

export const ROW = { width: 800, height: 50 };
/** Middles of the columns, the name's left end. */
export const COLUMNS = { place: -344, name: -270, point: 96, prize: 268 };
export const BEYOND = '>100';

/** A line of the ranking: place, name, points and what they bring. */
export function pointPlayViewItem(row: PointPlayRow): Node {
  const { rank, name, uid, point, reword } = row;
  return frame(uid === g.user.uid ? 'row-on' : 'row', ROW.width, ROW.height, {
    name: 'PointPlayViewItem',
    components: [new Button({ click: () => openPlayer(row), pressScale: 0.98 })],
    children: [
      placeMark(rank, BEYOND, COLUMNS.place),
      text(name || uid, { name: 'name', x: COLUMNS.name, size: 21, align: 'left', maxWidth: 240, keepsSize: true }),
      title(point, { name: 'point', x: COLUMNS.point, size: 24 }),
      ...prizeParts(reword.chips, COLUMNS.prize),
    ],
  }).node;
}
