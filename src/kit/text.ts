import { Label, type LabelOptions, Node, type NodeOptions, RichText, Shape, type Sprite } from '../engine';
import { COLOR, DISPLAY_FONT, GOLD_TEXT, outlineWidth, TEXT_FONT } from './look';
import { picture } from './pictures';

/** Rewards as the operator's texts name them. */
Object.assign(RichText.images, {
  base_chip: 'kit/coin',
  base_gem: 'prize/gem',
  base_magic: 'prize/magic',
  base_ticket: 'prize/ticket',
  base_exp: 'prize/experience',
  base_like: 'prize/like',
  base_gift: 'prize/gift',
});

export interface TextOptions extends Omit<LabelOptions, 'text' | 'outline' | 'shadow' | 'font'> {
  /** Outline colour; titles on glaze, pictures and tables have one. */
  outline?: number;
  outlineWidth?: number;
  node?: NodeOptions;
  name?: string;
  x?: number;
  y?: number;
}

/** Something to read, in the text face. */
export function text(content: string | number, options: TextOptions = {}): Label {
  return make(content, { color: COLOR.ink, weight: '800', ...options }, TEXT_FONT);
}

/** Titles, button labels, names of games, every amount and countdown: the display face. */
export function title(content: string | number, options: TextOptions = {}): Label {
  return make(content, { color: COLOR.ink, weight: '400', ...options }, DISPLAY_FONT);
}

/** A big golden title. */
export function goldTitle(content: string | number, options: TextOptions = {}): Label {
  return title(content, { color: GOLD_TEXT, outline: 0x43103a, outlineWidth: 6, size: 39, ...options });
}

/** The ornaments at both ends of a title. */
export const titleEnds = (label: Label): Sprite[] =>
  [-1, 1].map((end) => picture('kit/title-left', { x: end * (label.node.width / 2 + 44), scaleX: -end }));

function make(content: string | number, options: TextOptions, font: string): Label {
  const { outline, outlineWidth: width, node, name, x, y, ...look } = options;
  const size = look.size ?? 20;
  const label = new Label({
    // the display face's blank is too narrow between outlined words
    ...(font === DISPLAY_FONT && !look.wrapWidth && { blank: '\u00a0\u00a0' }),
    ...look,
    text: content,
    font,
    ...(outline !== undefined && outlined(outline, size, width)),
  });
  new Node({ name: name ?? 'label', ...sideAnchor(look.align), x, y, ...node, components: [label] });
  return label;
}

/** The outline of letters, and the same once more a little lower. */
export function outlined(
  color: number,
  size: number,
  width = outlineWidth(size),
): Pick<LabelOptions, 'outline' | 'shadow'> {
  return { outline: { color, width }, shadow: { color, distance: size * 0.07 } };
}

/** Text that starts at a side grows away from it. */
function sideAnchor(align: LabelOptions['align']): NodeOptions {
  return { anchorX: align === 'left' ? 0 : align === 'right' ? 1 : 0.5 };
}

/** Opens a part of a page: a mark, the words, and a line to the right end. */
export function heading(words: string, width: number, place: Pick<NodeOptions, 'x' | 'y'> = {}): Node {
  const left = -width / 2;
  const label = title(words, { x: left + 16, size: 24, color: COLOR.tabOn, align: 'left' });
  const from = left + 28 + label.node.width;
  const rest = Math.max(0, width / 2 - from);
  const look = new Shape(
    { kind: 'rect', x: left + 3, width: 6, height: 24, radius: 3, fill: 0xf2952b },
    { kind: 'rect', x: from + rest / 2, width: rest, height: 2.5, radius: 1, fill: 0xe9c98f },
  );
  return new Node({ name: 'heading', ...place, width, height: 36, components: [look], children: [label] });
}
