/*
 * Draws one line of a hand's result as a row of nodes. Whether the line carries `factors` decides
 * between the columns of double and normal rooms, while `isOwn` decides background, height and
 * text sizes. The sum is made first and left empty, because `countUp` fills it while it already
 * hangs in the row.
 */
import { g } from '../../core/context';
import { Node } from '../../engine';
import { COLOR, countUp, frame, picture, text, title } from '../../kit';
import { playerHead } from '../../shell/pictures/playerHead';
import type { ResultLine } from './resultLines';

const WIDTH = 656;
const GAIN = 0x1e8a34;
const LOSS = 0xd02636;

/** Columns, from the middle of a row; double rooms need room for what multiplies the stake. */
export const COLUMNS = {
  normal: { head: -282, name: -232, left: 44, profit: 308 },
  double: { head: -286, name: -244, left: -58, passes: 38, endOdds: 112, profit: 310 },
};

/** A player with what he has left and what the hand brought him; the own row is larger and gold. */
export function resultRow(line: ResultLine, isOwn: boolean): Node {
  const { factors, gender, pic } = line;
  const columns = factors ? COLUMNS.double : COLUMNS.normal;
  const height = isOwn ? 84 : 68;
  const nameSize = isOwn ? 25 : 22;
  // Right-aligned, so it grows leftwards from its column: in double rooms from 310 to 160 at most,
  // clear of the odds at 112; in normal ones from 308 to 118, clear of the count at 74.
  const profit = title('', {
    name: 'profit',
    x: columns.profit,
    size: isOwn ? 38 : 28,
    color: line.isWinner ? GAIN : LOSS,
    align: 'right',
    maxWidth: factors ? 150 : 190,
  });
  // `amount` has no sign, so `isWinner` supplies it: a loser's -500 arrives as 500 and gets its
  // minus here, as does a loser's 0.
  countUp(profit, line.amount, (amount) => `${line.isWinner ? '+' : '-'}${g.func.formatBigInt(amount)}`);
  const number = (value: number | string, x: number) => title(value, { x, size: 25 });
  return new Node({
    name: isOwn ? 'own_item' : 'other_item',
    height,
    children: [
      frame(isOwn ? 'row-on' : 'row', WIDTH, height),
      playerHead({ gender, pic, x: columns.head, size: (isOwn ? 62 : 52) * (factors ? 0.88 : 1) }),
      text(line.name, {
        maxWidth: factors ? 142 : 222,
        keepsSize: true,
        name: 'user_name',
        x: columns.name,
        size: nameSize,
        align: 'left',
      }),
      ...(factors ? [] : [text('Sisa', { x: columns.left - 38, size: 18, color: COLOR.inkSoft })]),
      picture('domino_card/back', { name: 'tile', x: columns.left, scale: 0.3, rotation: 6 }),
      title(line.tilesLeft, { name: 'count_num', x: columns.left + 30, size: 25 }),
      ...(factors
        ? [number(factors.passes, COLUMNS.double.passes), number(`X${factors.endOdds}`, COLUMNS.double.endOdds)]
        : []),
      profit,
    ],
  });
}
