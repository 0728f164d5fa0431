import { Node, type NodeOptions } from '../../engine';
import type { Card } from '../../shared/cards';
import { openPoker } from '../../table/cards/Poker';

/** One of each special kind, the best first, with the number of its name's text. */
export const SPECIAL_HANDS: readonly { name: 1 | 2 | 3 | 4 | 5 | 6; cards: readonly Card[] }[] = [
  { name: 1, cards: [0x3b, 0x3a, 0x39, 0x38, 0x37] },
  { name: 2, cards: [0x4e, 0x3e, 0x2e, 0x1e, 0x4c] },
  { name: 3, cards: [0x4d, 0x3d, 0x2d, 0x1a, 0x4a] },
  { name: 4, cards: [0x3e, 0x3c, 0x39, 0x38, 0x36] },
  { name: 5, cards: [0x4a, 0x39, 0x28, 0x17, 0x46] },
  { name: 6, cards: [0x4c, 0x3c, 0x2c, 0x1e, 0x4a] },
];

/** Cards side by side, to explain something. */
export function exampleHand(cards: readonly Card[], scale: number, gap: number, place: NodeOptions): Node {
  const left = -((cards.length - 1) * gap) / 2;
  const children = cards.map((value, i) => openPoker(value, { x: left + i * gap, scale }).node);
  return new Node({ name: 'hand', ...place, children });
}
