import { g } from '../../core/context';
import type { Node } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import { playerHead } from '../../shell/pictures/playerHead';
import type { RouletteWinner } from './RouletteInfo';
import { prizePicture } from './RouletteItem';

const WINNER_WIDTH = 346;
const HEIGHT = 52;
const LEFT = -WINNER_WIDTH / 2;

/** Somebody who has won, and what: segments count from 1 in the wheel's list. */
export function rouletteGetPrizeItem({ userName, uid, gender, pic, index }: RouletteWinner): Node {
  const name = text(userName || uid, {
    name: 'name',
    x: LEFT + 64,
    size: 20,
    align: 'left',
    maxWidth: 130,
    keepsSize: true,
  });
  const row = frame('row', WINNER_WIDTH, HEIGHT, { name: 'RouletteGetPrizeItem' }).node;
  row.addChild(playerHead({ gender, pic, size: 42, x: LEFT + 32 }));
  row.addChild(name.node);
  const segment = g.rouletteInfo.segments[index - 1];
  if (!segment) return row;
  const prize = prizePicture(segment.pic, 46);
  prize.x = 62;
  row.addChild(prize);
  const amount = g.func.formatBigInt(segment.count);
  row.addChild(title(amount, { x: -LEFT - 14, size: 25, color: COLOR.amount, align: 'right' }).node);
  return row;
}
