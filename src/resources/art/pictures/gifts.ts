import { emoji } from '../lib/emoji';
import { addSign, goodsTick, goodsTile, goodsTileOn, priceFoot } from '../lib/goods';
import type { Picture } from '../Picture';

export const pictures: Picture[] = [
  { path: 'gift/rocket', w: 64, h: 64, draw: () => emoji('rocket', 60) },
  { path: 'goods/tile', w: 170, h: 184, draw: goodsTile },
  { path: 'goods/tile-on', w: 176, h: 184, draw: goodsTileOn },
  { path: 'goods/tick', w: 32, h: 32, draw: goodsTick },
  { path: 'goods/price', w: 166, h: 42, draw: priceFoot },
  { path: 'goods/add', w: 104, h: 104, draw: addSign },
];
