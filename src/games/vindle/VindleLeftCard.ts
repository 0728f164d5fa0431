import { Component, type Label, Node } from '../../engine';
import { COLOR, picture, title } from '../../kit';
import { LEFT_CARDS_POINT } from './vindleLayout';

/** From so many cards on, the deck looks one card higher. */
const HEIGHTS = [0, 3, 11, 26, 43];
const STEP = 4;

/** The deck, as high as the number of cards that are left in it. */
export class VindleLeftCard extends Component {
  private count = 0;

  constructor(
    private readonly cards: readonly Node[],
    private readonly disc: Node,
    private readonly number: Label,
  ) {
    super();
  }

  /** An empty deck isn't there. */
  updateCount(count: number): void {
    this.count = count;
    this.node.active = count > 0;
    this.number.text = count;
    const visible = HEIGHTS.filter((from) => count >= from).length;
    this.cards.forEach((card, i) => {
      card.active = i < visible;
    });
    this.disc.y = STEP * (visible - 1);
  }

  /** One was dealt or taken. */
  loseOne(): void {
    this.updateCount(this.count - 1);
  }
}

export function vindleLeftCard(): VindleLeftCard {
  const cards = HEIGHTS.map((_, i) => picture('card/back', { name: `card${i}`, y: STEP * i, scale: 0.57 }).node);
  const number = title('', { size: 23, color: COLOR.pill });
  const disc = picture('vindle/left-cards', { name: 'countLabel', children: [number] }).node;
  const deck = new VindleLeftCard(cards, disc, number);
  const place = { ...LEFT_CARDS_POINT, active: false };
  new Node({ name: 'leftcard_node', ...place, components: [deck], children: [...cards, disc] });
  return deck;
}
