import { g } from '../../core/context';
import { Button, type Node } from '../../engine';
import { frame, text } from '../../kit';
import { openPlayer } from '../../shell/openPlayer';
import { playerHead } from '../../shell/pictures/playerHead';
import type { PointPlayRow } from './pointPlay';
import { placeMark, prizeParts } from './rankParts';

export const PANEL_ROW = { width: 574, height: 50 };

/** A line of the ranking in the activity center. */
export function customPointPlayItem(row: PointPlayRow): Node {
  const { uid, name, gender, mPic, sPic, rank, reword } = row;
  const { width, height } = PANEL_ROW;
  const head = playerHead({
    name: 'head_btn',
    gender,
    pic: mPic || sPic,
    size: 40,
    x: -172,
    components: [new Button({ click: () => openPlayer(row) })],
  });
  return frame(uid === g.user.uid ? 'row-on' : 'row', width, height, {
    name: 'CustomPointPlayItem',
    children: [
      placeMark(rank, 'Unranked', -238),
      head,
      text(name || uid, { name: 'name', x: -138, size: 20, align: 'left', maxWidth: 190, keepsSize: true }),
      ...prizeParts(reword.chips, 188),
    ],
  }).node;
}
