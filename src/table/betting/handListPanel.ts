import { Node } from '../../engine';
import { COLOR, frame, type SlidePanel, text, title } from '../../kit';
import { PAPER_WIDTH, paperHeight, sidePanel } from '../panels/sidePanel';

/** A hand that has a name, with an example. */
export interface NamedHand {
  name: string;
  meaning: string;
  /** Each at its middle; they get their places here. */
  cards: readonly Node[];
}

const EXAMPLE = { left: -184, width: 132 };
const TEXT = { x: -18, width: 220 };

/** What the hands of a game are called, the best first, at the left edge of the table. */
export function handListPanel(hands: readonly NamedHand[]): SlidePanel {
  const height = paperHeight() - 14;
  const row = height / hands.length;
  const list = new Node({ name: 'list', y: height / 2, children: hands.map((hand, i) => handRow(hand, i, row)) });
  return sidePanel('CardTypeHelpPanel', [list]);
}

function handRow({ name, meaning, cards }: NamedHand, place: number, height: number): Node {
  const isTall = height > 80;
  const words = { x: TEXT.x, align: 'left' } as const;
  cards.forEach((card, i) => {
    card.x = EXAMPLE.left + (i * EXAMPLE.width) / (cards.length - 1);
  });
  return new Node({
    name: 'CardTypeItem',
    y: -height * (place + 0.5),
    children: [
      ...(place % 2 === 0 ? [frame('row', PAPER_WIDTH - 10, height - 7, { name: 'orvel_room_card_type_bg' })] : []),
      ...cards,
      title(name, { ...words, name: 'card_type_name_label', y: isTall ? 26 : 13, size: 22, color: COLOR.tabOn }),
      text(meaning, {
        ...words,
        name: 'card_type_desc_label',
        y: isTall ? -14 : -13,
        size: 16,
        lineHeight: 19,
        wrapWidth: TEXT.width,
      }),
    ],
  });
}
