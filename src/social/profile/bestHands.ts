import { g } from '../../core/context';
import { type Label, Node } from '../../engine';
import { COLOR, frame, picture, text, title } from '../../kit';
import { KorrinCardType } from '../../protocol/games/korrinCodes';
import { cardsOf } from '../../shared/cards';
import { dominoCard } from '../../table/cards/DominoCard';
import { openPoker } from '../../table/cards/Poker';
import type { GameRecord } from './profileRequests';

/** What somebody has achieved at one game, below his numbers. */
export interface BestHand {
  node: Node;
  show(record: GameRecord): void;
}

interface Ending {
  name: string;
  odds: number;
  /** A tile that ends a hand like that. */
  tile: number;
  tone: 'green' | 'blue' | 'amber' | 'red';
}

const ENDINGS: readonly Ending[] = [
  { name: 'Double', odds: 2, tile: 0x53, tone: 'green' },
  { name: 'Triple', odds: 3, tile: 0x22, tone: 'blue' },
  { name: 'Quartet', odds: 4, tile: 0x64, tone: 'amber' },
  { name: 'Quintet', odds: 5, tile: 0x66, tone: 'red' },
];

const CELL = 128;
const SPECIAL: Record<number, string> = {
  [KorrinCardType.TYPE_DOUBLE]: 'words/korrin',
  [KorrinCardType.TYPE_BIG]: 'words/big-cards',
  [KorrinCardType.TYPE_SMALL]: 'words/small-cards',
  [KorrinCardType.TYPE_TWIN]: 'words/twin-cards',
  [KorrinCardType.TYPE_SIX_DEVIL]: 'words/six-devil',
};

/** Hands of Ludra ended with each multiplier. */
export function ludraEndings(): BestHand {
  const counts = new Map<number, Label>();
  const cells = ENDINGS.map(({ name, odds, tile, tone }, i) => {
    const count = title('X0', { name: `odds${odds}`, y: -62, size: 24, color: COLOR.amount });
    counts.set(odds, count);
    const pill = frame(`pill-${tone}`, 44, 27, { x: 33, y: 60 }).node;
    pill.addChild(title(`${odds}x`, { size: 19, color: COLOR.white }).node);
    return new Node({
      x: (i - 1.5) * CELL,
      children: [
        frame('row', 118, 160),
        dominoCard(tile, { y: 24, scale: 0.62 }),
        pill,
        text(name, { y: -38, size: 18, color: COLOR.ink }),
        count,
      ],
    });
  });
  return {
    node: new Node({ name: 'best_zq', children: cells }),
    show({ odds }) {
      for (const [multiplier, label] of counts) label.text = `X${odds[multiplier] ?? 0}`;
    },
  };
}

/** Four tiles with their two values, or with the name of a special hand. */
export const korrinHand = (): BestHand =>
  bestHand('korrin', ({ maxCard }) => {
    const hand = g.func.jsonParse(maxCard) as { cards?: number[]; cardType?: number; taemA?: number; taemB?: number };
    if (!hand.cards?.length) return [];
    const tiles = hand.cards.map((tile, i) => dominoCard(tile, { x: (i - 1.5) * 66 - 90, scale: 0.7 }).node);
    const special = SPECIAL[hand.cardType ?? 0];
    const worth = special
      ? picture(special, { x: 150, scale: 0.7 }).node
      : title(`${hand.taemA} : ${hand.taemB}`, { x: 150, size: 44, color: COLOR.amount }).node;
    return [...tiles, worth];
  });

/** Five cards. */
export const cardHand = (game: 'orvel' | 'vindle'): BestHand =>
  bestHand(game, ({ maxPoker }) =>
    cardsOf(maxPoker).map((card, i) => openPoker(card, { x: (i - 2) * 85, scale: 0.9 }).node),
  );

function bestHand(game: string, draw: (record: GameRecord) => Node[]): BestHand {
  const hand = new Node('hand');
  const none = text(g.lang.getContent('profile.bestNull'), { name: 'none', size: 24, color: COLOR.inkSoft });
  return {
    node: new Node({ name: `best_${game}`, children: [frame('row', 502, 150), hand, none] }),
    show(record) {
      hand.removeAllChildren();
      const parts = draw(record);
      for (const part of parts) hand.addChild(part);
      none.node.active = parts.length === 0;
    },
  };
}
