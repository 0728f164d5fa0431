import { Text } from 'pixi.js';
import { Content } from './Content';
import { cutToWidth } from './cutToWidth';
import { measureText, type TextLook, textResolution, textStyle, withBlanks } from './textStyle';

export interface LabelOptions extends TextLook {
  text?: string | number;
  /** Lines break at this width and the height grows. */
  wrapWidth?: number;
  /** A longer text shrinks to three quarters, then is cut; an amount is never cut. */
  maxWidth?: number;
  /** It is cut at once: names stand in one size. */
  keepsSize?: boolean;
}

const SMALLEST_SHRINK = 0.75;
/** Without its last digits it would be another one. */
const AMOUNT = /^([A-Z]{3} )?[+-]?\d[\d.,]*[KMBT]?$/;

/** A text. The node's size is right the moment the text is set. */
export class Label extends Content {
  private value: string;
  private look: LabelOptions;

  constructor(options: LabelOptions = {}) {
    super();
    this.value = String(options.text ?? '');
    this.look = options;
  }

  get text(): string {
    return this.value;
  }
  set text(next: string | number) {
    const text = String(next);
    if (text === this.value) return;
    this.value = text;
    this.redraw();
  }

  get color(): number {
    return typeof this.look.color === 'number' ? this.look.color : 0xffffff;
  }
  set color(color: number) {
    if (color !== this.look.color) this.change({ color });
  }

  get align(): TextLook['align'] {
    return this.look.align;
  }

  get size(): number {
    return this.look.size ?? 20;
  }
  set size(size: number) {
    if (size !== this.look.size) this.change({ size });
  }

  set wrapWidth(wrapWidth: number | undefined) {
    this.change({ wrapWidth });
  }

  /** Changes any part of the look at once. */
  change(look: LabelOptions): void {
    this.look = { ...this.look, ...look };
    if (look.text !== undefined) this.value = String(look.text);
    this.redraw();
  }

  refresh(): void {
    if (!this.content) this.redraw();
    else this.place();
  }

  private redraw(): void {
    if (!this.canDraw) return;
    const { look } = this;
    let shown = this.value;
    let shrink = 1;
    let size = measureText(shown, look, look.wrapWidth);
    if (look.maxWidth && size.width > look.maxWidth) {
      const least = AMOUNT.test(shown) ? 0 : look.keepsSize ? 1 : SMALLEST_SHRINK;
      const fitting = look.maxWidth / size.width;
      shrink = Math.max(least, fitting);
      const width = (text: string) => measureText(text, look).width;
      if (shrink > fitting) shown = cutToWidth(shown, look.maxWidth / shrink, width);
      size = measureText(shown, look);
    }
    const text = this.content instanceof Text ? this.content : this.makeText();
    text.resolution = textResolution(size);
    text.text = withBlanks(shown, look);
    text.style = textStyle(look, look.wrapWidth);
    text.scale.set(shrink);
    this.node.setSize(look.wrapWidth ?? size.width * shrink, size.height * shrink);
    this.place();
  }

  private makeText(): Text {
    const text = new Text();
    this.setContent(text);
    return text;
  }

  /** Keeps the text at its side of the node, the anchor wherever it is. */
  private place(): void {
    const text = this.content as Text | undefined;
    if (!text) return;
    const { node } = this;
    const side = this.look.align === 'left' ? 0 : this.look.align === 'right' ? 1 : 0.5;
    const outline = (this.look.outline?.width ?? 0) / 2;
    text.anchor.set(side, 0.5);
    text.tint = node.color;
    text.position.set(
      (side - node.anchorX) * node.width + (0.5 - side) * -2 * outline,
      (node.anchorY - 0.5) * node.height,
    );
  }
}
