import { g } from '../../core/context';
import type { Node } from '../../engine';
import { COLOR, picture, text, title } from '../../kit';
import { prizeTier } from './pointPlay';

const MEDALS = 3;

/** A medal for the first three, for others their number. */
export function placeMark(rank: number, unranked: string, x: number): Node {
  if (rank >= 1 && rank <= MEDALS) return picture(`point_play/medal-${rank}`, { name: 'medal', x }).node;
  const look = { name: 'place', x, color: COLOR.tabOn };
  return (rank === -1 ? title(unranked, { ...look, size: 17, maxWidth: 74 }) : title(rank, { ...look, size: 25 })).node;
}

/** What a place brings: chips, with a picture as rich as they are. */
export function prizeParts(chips: number, x: number): Node[] {
  if (chips <= 0) {
    const none = g.lang.getContent('pointPlay.noAward');
    return [text(none, { name: 'prize', x, size: 18, color: COLOR.inkSoft }).node];
  }
  const look = { x: x - 4, size: 25, color: COLOR.amount, align: 'left' } as const;
  const amount = title(g.func.formatBigInt(chips), { name: 'prize', ...look });
  return [picture(`point_play/prize-${prizeTier(chips)}`, { x: x - 36, y: 3, scale: 0.9 }).node, amount.node];
}
