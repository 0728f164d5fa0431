/*
 * Builds one node that shows a special hand: the light first, the cards in order over it, and the
 * title last. Whose hand it is picks the sizes and places, and together with the outcome the clip
 * of the light, which plays once.
 */
import { Node, Skeleton } from '../../engine';
import { picture } from '../../kit';
import { VindleRoomDef } from '../../protocol/games/vindleCodes';
import { inOrder } from '../../shared/vindle';
import { openPoker } from '../../table/cards/Poker';
import type { OpenHand } from './rules/HandState';

const { cardType: KIND } = VindleRoomDef;
const TITLES: Partial<Record<number, string>> = {
  [KIND.VINDLE_STRAIGHT_FLUSH]: 'straight-flush',
  [KIND.VINDLE_4_OF_A_KIND]: 'quad',
  [KIND.VINDLE_FULL_HOUSE]: 'full-house',
  [KIND.VINDLE_FLUSH]: 'flush',
  [KIND.VINDLE_STRAIGHT]: 'straight',
  [KIND.VINDLE_3_OF_A_KIND]: 'set',
};

const LOOKS = {
  mine: { title: { y: 72, scale: 1 }, card: { y: -4, scale: 0.59 }, gap: 50, clips: { won: 'play1', lost: 'play2' } },
  other: { title: { y: 60, scale: 0.6 }, card: { y: 0, scale: 0.48 }, gap: 40, clips: { won: 'play3', lost: 'play4' } },
};

/** A special hand with its name, in the light it deserves. */
export function specialKindItem({ cards, cardType }: OpenHand, hasWon: boolean, whose: keyof typeof LOOKS): Node {
  const { title, card, gap, clips } = LOOKS[whose];
  const light = new Skeleton('spine/vindle/SpecialCardsAnim/SpecialCardsAnim', {
    clip: hasWon ? clips.won : clips.lost,
    isLooped: false,
  });
  // A kind that isn't in `TITLES` gives undefined; cards and light still appear, just without a
  // title.
  const name = TITLES[cardType];
  // Centres the row on the node: five own cards with a gap of 50 start at -(4 * 50) / 2 = -100 and
  // end at 100.
  const left = -((cards.length - 1) * gap) / 2;
  return new Node({
    name: 'VindleSpecialKindItem',
    children: [
      new Node({ name: 'skeleton_node', components: [light] }),
      ...inOrder(cards).map((value, i) => openPoker(value, { ...card, x: left + i * gap }).node),
      ...(name ? [picture(`words/${name}`, title)] : []),
    ],
  });
}
