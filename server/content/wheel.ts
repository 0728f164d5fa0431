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

type Row = [desc: string, picture: string, prize: Prize, weight: number];

const ROWS: Row[] = [
  ['5M', 'chips_5', { chips: 5_000_000 }, 1],
  ['10K', 'chips_1', { chips: 10_000 }, 14],
  ['x3', 'magic_b', { magic: 3 }, 16],
  ['50K', 'chips_2', { chips: 50_000 }, 18],
  ['1M', 'chips_4', { chips: 1_000_000 }, 3],
  ['x10', 'magic_b', { magic: 10 }, 6],
  ['20K', 'chips_1', { chips: 20_000 }, 16],
  ['200K', 'chips_3', { chips: 200_000 }, 10],
  ['500K', 'chips_4', { chips: 500_000 }, 5],
  ['100K', 'chips_2', { chips: 100_000 }, 14],
];

/** The lucky wheel's prizes. */
export const SEGMENTS: readonly Segment[] = ROWS.map(([desc, picture, prize, weight], index) => {
  const pic = picture.startsWith('chips') ? `payment_${picture}.png` : `base_${picture}.png`;
  return { index, desc, pic, count: prize.chips ?? prize.magic ?? 0, prize, weight };
});
