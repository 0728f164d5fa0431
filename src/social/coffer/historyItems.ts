/*
 * Builds the list rows for the two histories, chips sent to others and prizes won. Both go through
 * `row`, which adds the frame and the time at the right, while each function supplies the parts to
 * its left.
 */
import { g } from '../../core/context';
import { type Children, type Label, Node, Sprite } from '../../engine';
import { COLOR, frame, picture, text, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import type { TransferRecord } from './safeBox';
import type { DrawRecord } from './TransferHistory';

export const HISTORY_ROW = { width: 640, height: 66 };
/**
 * Children are placed from the row's middle, so this edge is -320 and the other positions are
 * offsets from it.
 */
const LEFT = -HISTORY_ROW.width / 2;
const TIME = 'yyyy/MM/dd hh:mm';

function row(name: string, time: number, parts: Children): Node {
  // Records hold seconds and are multiplied by 1000 for formatting in milliseconds.
  const when = text(g.func.formatDate(TIME, time * 1000), {
    name: 'time',
    x: -LEFT - 24,
    size: 19,
    color: COLOR.inkSoft,
    align: 'right',
  });
  return frame('row', HISTORY_ROW.width, HISTORY_ROW.height, { name, children: [...parts, when] }).node;
}

const amount = (chips: number, x: number): Label =>
  title(g.func.formatBigInt(chips), { name: 'chips', x, size: 28, color: COLOR.amount, align: 'left' });

export function transferHistoryItem({ dstUid, transferChips, time }: TransferRecord): Node {
  return row('TransferHistoryItem', time, [
    text(`ID${dstUid}`, { name: 'uid', x: LEFT + 24, size: 23, align: 'left' }),
    picture('kit/coin', { x: LEFT + 238, width: 36, height: 37 }),
    amount(transferChips, LEFT + 264),
  ]);
}

/**
 * `||` lets a phone bill of 0 fall through to the chips, and a record with neither shows 0. The
 * picture component is attached to its node before `show` is called.
 */
export function fadaLotteryHistoryItem({ phoneBill, chips, time, icon }: DrawRecord): Node {
  const prize = new RemotePicture();
  const look = new Node({ name: 'icon', x: LEFT + 48, width: 50, height: 50, components: [new Sprite(), prize] });
  prize.show(icon);
  return row('FadaLotteryHistoryItem', time, [look, amount(phoneBill || chips || 0, LEFT + 92)]);
}
