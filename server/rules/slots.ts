import { pick, type Random } from '../../src/shared/random';

export interface SlotLine {
  /** What the three reels show, from left to right; X is any picture. */
  type: string;
  /** How often the bet is paid. */
  odds: number;
}

/** The best first: a line pays for the first that fits. */
export const SLOT_LINES: readonly SlotLine[] = [
  { type: 'JJJ', odds: 1000 },
  { type: 'III', odds: 500 },
  { type: 'HHH', odds: 200 },
  { type: 'GGG', odds: 100 },
  { type: 'FFF', odds: 60 },
  { type: 'EEE', odds: 40 },
  { type: 'DDD', odds: 30 },
  { type: 'CCC', odds: 20 },
  { type: 'BBB', odds: 15 },
  { type: 'AAA', odds: 10 },
  { type: 'AAX', odds: 5 },
  { type: 'AXX', odds: 2 },
  { type: 'XXX', odds: 0 },
];

/** Every place of a reel, in no order. With it players get back 98 of 100 chips in the long run. */
export const SLOT_REEL = [...'AAAAAAAAAAAABBBBBBBBCCCCCCCDDDDDDDEEEEEEFFFFFGGGGHHHIIJ'];

export function slotOdds(slots: string): number {
  const fits = ({ type }: SlotLine) => [...type].every((picture, i) => picture === 'X' || picture === slots[i]);
  return SLOT_LINES.find(fits)!.odds;
}

/** Each reel stops for itself, whatever was bet and whoever plays. */
export function spinSlots(random: Random): string {
  return [0, 1, 2].map(() => pick(SLOT_REEL, random)).join('');
}
