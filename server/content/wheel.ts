import { pileSize } from '../../src/shared/chipPile';
import type { Prize } from '../contract';

export interface Segment {
  /** Its place on the wheel, clockwise from the pointer. */
  index: number;
  /** Written on it. */
  desc: string;
  pic: string;
  count: number;
  prize: Prize;
  /** How often it comes, against the others. */
  weight: number;
}

type Row = [desc: string, prize: Prize, weight: number];

const ROWS: Row[] = [
  ['5M', { chips: 5_000_000 }, 1],
  ['10K', { chips: 10_000 }, 14],
  ['x3', { magic: 3 }, 16],
  ['50K', { chips: 50_000 }, 18],
  ['1M', { chips: 1_000_000 }, 3],
  ['x10', { magic: 10 }, 6],
  ['20K', { chips: 20_000 }, 16],
  ['200K', { chips: 200_000 }, 10],
  ['500K', { chips: 500_000 }, 5],
  ['100K', { chips: 100_000 }, 14],
];

/** The lucky wheel's prizes. */
export const SEGMENTS: readonly Segment[] = ROWS.map(([desc, prize, weight], index) => {
  const pic = prize.chips ? `payment_chips_${pileSize(prize.chips)}.png` : 'base_magic_b.png';
  return { index, desc, pic, count: prize.chips ?? prize.magic ?? 0, prize, weight };
});
