import { display, Node } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import { SlidePanel } from '../SlidePanel';

/** A hand that has a name, with an example. */
export interface NamedHand {
  name: string;
  meaning: string;
  /** Each at its middle; they get their places here. */
  cards: readonly Node[];
}

const WIDTH = 462;
const MARGIN = 10;
const LIST_HEIGHT = 582;
const EXAMPLE = { left: -184, width: 132 };
const TEXT = { x: -18, width: 220 };

/** What the hands of a game are called, the best first, at the left edge of the table. */
export function handListPanel(hands: readonly NamedHand[]): SlidePanel {
  const height = 640 - 2 * MARGIN;
  const row = LIST_HEIGHT / hands.length;
  const list = new Node({ name: 'list', y: LIST_HEIGHT / 2, children: hands.map((hand, i) => handRow(hand, i, row)) });
  const background = new Node({
    name: 'bg_node',
    width: WIDTH,
    height,
    children: [frame('panel', WIDTH - 4, height), frame('paper', WIDTH - 26, height - 24), list],
  });
  const edge = -display.width / 2;
  const panel = new SlidePanel({ x: edge - WIDTH / 2, y: 0 }, { x: edge + WIDTH / 2, y: 0 }, background);
  const place = { x: panel.hidden.x, active: false };
  new Node({ name: 'CardTypeHelpPanel', ...place, components: [panel], children: [background] });
  return panel;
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
      ...(place % 2 === 0 ? [frame('row', WIDTH - 36, height - 7, { name: 'orvel_room_card_type_bg' })] : []),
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
