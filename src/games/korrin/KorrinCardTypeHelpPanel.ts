import { g } from '../../core/context';
import { display, Node } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import { dominoCard } from '../../table/DominoCard';
import { SlidePanel } from '../../table/SlidePanel';

/** Every hand that has a name with an example, the best first. */
const HANDS = [
  { key: 'sixDevil', tiles: [0x06, 0x15, 0x24, 0x33] },
  { key: 'twinCards', tiles: [0x00, 0x11, 0x22, 0x33] },
  { key: 'smallCards', tiles: [0x00, 0x01, 0x02, 0x03] },
  { key: 'bigCards', tiles: [0x46, 0x55, 0x56, 0x66] },
  { key: 'double', tiles: [0x03, 0x06, 0x11, 0x25] },
  { key: 'kartuBiasa', tiles: [0x01, 0x26, 0x04, 0x12] },
] as const;

const WIDTH = 462;
const ROW = 97;
const MARGIN = 10;
const TEXT_X = -22;

function handRow({ key, tiles }: (typeof HANDS)[number], place: number): Node {
  const say = (name: string): string => g.lang.getContent(`korrinCardType.${name}` as 'korrinCardType.double');
  const words = { x: TEXT_X, align: 'left' } as const;
  return new Node({
    name: 'KorrinCardTypeItem',
    y: -ROW * place - ROW / 2,
    children: [
      ...(place % 2 === 0 ? [frame('row', WIDTH - 36, ROW - 7, { name: 'orvel_room_card_type_bg' })] : []),
      ...tiles.map((tile, i) => dominoCard(tile, { x: 44 * i - 184, scale: 0.6 })),
      title(say(key), { ...words, name: 'card_type_name_label', y: 26, size: 22, color: COLOR.tabOn }),
      text(say(`${key}Desc`), {
        ...words,
        name: 'card_type_desc_label',
        y: -14,
        size: 16,
        lineHeight: 19,
        wrapWidth: 220,
      }),
    ],
  });
}

/** What the hands are called, at the left edge of the table. */
export function korrinCardTypeHelpPanel(): SlidePanel {
  const height = 640 - 2 * MARGIN;
  const list = new Node({ name: 'list', y: (ROW * HANDS.length) / 2, children: HANDS.map(handRow) });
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
