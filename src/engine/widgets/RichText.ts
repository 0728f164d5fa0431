import { Container, Sprite as PixiSprite, Text } from 'pixi.js';
import { pictures } from '../resources/pictures';
import { Content } from './Content';
import { parseMarkup, type Run } from './markup';
import { measureText, type TextLook, textResolution, textStyle } from './textStyle';

export interface RichTextOptions extends TextLook {
  text?: string;
  /** Lines break at this width; without one they don't. */
  maxWidth?: number;
}

interface Piece {
  run: Exclude<Run, { kind: 'break' }>;
  text: string;
  look: TextLook;
  width: number;
  height: number;
}

interface Line {
  pieces: Piece[];
  width: number;
  height: number;
}

/** Texts from outside name sizes too: none is written larger than so many times the usual one. */
const LARGEST = 3;
/** A long line is drawn in parts: no device takes a picture of any width. */
const LONGEST_PART = 800;
const WORDS = /\S{1,60}\s*|\s+/gu;

/** A text with colours, sizes and small pictures in it, measured the moment it is set. */
export class RichText extends Content {
  /** The pictures that a text may show, by the name it uses. */
  static readonly images: Record<string, string> = {};

  private markup: string;
  private look: RichTextOptions;

  constructor(options: RichTextOptions = {}) {
    super();
    this.markup = options.text ?? '';
    this.look = options;
  }

  get text(): string {
    return this.markup;
  }
  set text(markup: string) {
    if (markup === this.markup) return;
    this.markup = markup;
    this.redraw();
  }

  set size(size: number) {
    this.change({ size, lineHeight: undefined });
  }

  set align(align: TextLook['align']) {
    this.change({ align });
  }

  set maxWidth(maxWidth: number | undefined) {
    this.change({ maxWidth });
  }

  change(look: RichTextOptions): void {
    this.look = { ...this.look, ...look };
    if (look.text !== undefined) this.markup = look.text;
    this.redraw();
  }

  /** What needs more room is written smaller, with more words in a line. */
  fitInto({ width, height }: { width: number; height: number }): void {
    const { node } = this;
    this.maxWidth = width;
    if (node.height > height) this.maxWidth = width * Math.sqrt(node.height / height);
    node.scale = Math.min(1, height / node.height, width / node.width);
  }

  refresh(): void {
    if (!this.content) this.redraw();
    else this.place();
  }

  private redraw(): void {
    if (!this.canDraw) return;
    const lines = this.breakLines();
    const width = Math.max(0, ...lines.map((line) => line.width));
    const height = lines.reduce((sum, line) => sum + line.height, 0);
    this.setContent(this.draw(lines, width));
    this.node.setSize(width, height);
    this.place();
  }

  private breakLines(): Line[] {
    const lines: Line[] = [this.emptyLine()];
    for (const run of parseMarkup(this.markup)) {
      if (run.kind === 'break') lines.push(this.emptyLine());
      else for (const piece of this.pieces(run)) this.append(lines, piece);
    }
    return lines;
  }

  /** Words, when lines may break between them. */
  private pieces(run: Exclude<Run, { kind: 'break' }>): Piece[] {
    if (run.kind === 'image') {
      const size = (this.look.size ?? 20) * 1.1;
      const frame = pictures.frame(RichText.images[run.name] ?? '');
      if (!frame) return [];
      return [{ run, text: '', look: this.look, width: (size * frame.width) / frame.height, height: size }];
    }
    const { size = 20 } = this.look;
    const look: TextLook = {
      ...this.look,
      color: run.color ?? this.look.color,
      size: Math.min(run.size ?? size, size * LARGEST),
      weight: run.bold ? '800' : this.look.weight,
      lineHeight: run.size ? undefined : this.look.lineHeight,
    };
    const { maxWidth } = this.look;
    const isLong = maxWidth !== undefined || run.text.length * size > 2 * LONGEST_PART;
    const words = isLong ? (run.text.match(WORDS) ?? []) : [run.text];
    const fits = (part: string) => !maxWidth || measureText(part.trimEnd(), look).width <= maxWidth;
    const parts = words.flatMap((word) => (fits(word) ? word : breakWord(word, fits)));
    return parts.map((text) => ({ run, text, look, ...measureText(text, look) }));
  }

  private append(lines: Line[], piece: Piece): void {
    const { maxWidth } = this.look;
    let line = lines.at(-1)!;
    const bare = piece.text ? measureText(piece.text.trimEnd(), piece.look).width : piece.width;
    if (maxWidth && line.pieces.length > 0 && line.width + bare > maxWidth) {
      line = this.emptyLine();
      lines.push(line);
    }
    const last = line.pieces.at(-1);
    if (last && piece.text && last.run === piece.run && last.width < LONGEST_PART) {
      last.text += piece.text;
      last.width += piece.width;
    } else line.pieces.push(piece);
    line.width += piece.width;
    line.height = Math.max(line.height, piece.height);
  }

  private emptyLine(): Line {
    const height = this.look.lineHeight ?? Math.round((this.look.size ?? 20) * 1.25);
    return { pieces: [], width: 0, height };
  }

  private draw(lines: Line[], width: number): Container {
    const content = new Container();
    const side = this.look.align === 'left' ? 0 : this.look.align === 'right' ? 1 : 0.5;
    let top = 0;
    for (const line of lines) {
      let left = (width - line.width) * side;
      for (const piece of line.pieces) {
        const item = drawPiece(piece);
        item.position.set(left, top + line.height / 2);
        content.addChild(item);
        left += piece.width;
      }
      top += line.height;
    }
    return content;
  }

  private place(): void {
    const { node, content } = this;
    content?.position.set(-node.anchorX * node.width, -(1 - node.anchorY) * node.height);
  }
}

/** A word that is wider than a line, like a long laugh, goes on in the next one. */
function breakWord(word: string, fits: (part: string) => boolean): string[] {
  const parts = [''];
  for (const letter of word) {
    const part = parts.at(-1)! + letter;
    if (part === letter || fits(part)) parts[parts.length - 1] = part;
    else parts.push(letter);
  }
  return parts;
}

function drawPiece({ run, text, look, width, height }: Piece): Container {
  if (run.kind === 'text') {
    const style = textStyle({ ...look, align: 'left' });
    const item = new Text({ text, style, resolution: textResolution({ width, height }) });
    item.anchor.set(0, 0.5);
    return item;
  }
  const item = new PixiSprite();
  item.anchor.set(0, 0.5);
  pictures.load(RichText.images[run.name]!, (picture) => {
    if (!picture || item.destroyed) return;
    picture.file.use();
    item.once('destroyed', () => picture.file.leave());
    item.texture = picture.texture;
    item.setSize(width, height);
  });
  return item;
}
