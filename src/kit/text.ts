import { Label, type LabelOptions, Node, type NodeOptions, RichText } from '../engine';
import { COLOR, DISPLAY_FONT, GOLD_TEXT, outlineWidth, TEXT_FONT } from './look';

RichText.images['base_chip'] = 'kit/coin';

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

function make(content: string | number, options: TextOptions, font: string): Label {
  const { outline, outlineWidth: width, node, name, x, y, ...look } = options;
  const size = look.size ?? 20;
  const label = new Label({
    ...look,
    text: content,
    font,
    // the display face's blank is too narrow between outlined words
    ...(font === DISPLAY_FONT && !look.wrapWidth && { blank: '\u00a0\u00a0' }),
    ...(outline !== undefined && {
      outline: { color: outline, width: width ?? outlineWidth(size) },
      shadow: { color: outline, distance: size * 0.07 },
    }),
  });
  new Node({ name: name ?? 'label', ...sideAnchor(look.align), x, y, ...node, components: [label] });
  return label;
}

/** Text that starts at a side grows away from it. */
function sideAnchor(align: LabelOptions['align']): NodeOptions {
  return { anchorX: align === 'left' ? 0 : align === 'right' ? 1 : 0.5 };
}
