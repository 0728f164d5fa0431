import { CanvasTextMetrics, FillGradient, TextStyle } from 'pixi.js';
import { display } from '../display';

export interface TextLook {
  font?: string;
  size?: number;
  weight?: '400' | '700' | '800';
  italic?: boolean;
  /** One colour, or several from top to bottom. */
  color?: number | readonly number[];
  outline?: { color: number; width: number };
  /** A second copy in one colour, this far below. */
  shadow?: { color: number; distance: number };
  lineHeight?: number;
  align?: 'left' | 'center' | 'right';
  /** Extra room between letters. */
  spacing?: number;
  /** What a blank is written as, for faces whose own is too narrow. */
  blank?: string;
}

/** The face used where a label names none. */
export const DEFAULT_FONT = 'Nunito';

/** Finding out what reads as one letter takes a phone a while, and plain texts don't need it. */
const PLAIN = /^[\n -\u02ff]*$/;
const splitAny = CanvasTextMetrics.graphemeSegmenter;
CanvasTextMetrics.graphemeSegmenter = (text) => (PLAIN.test(text) ? [...text] : splitAny(text));

const LARGEST_PICTURE = 4000;

/** Labels that look the same share a style: the library measures and draws equal texts of one style only once. */
const styles = new Map<string, TextStyle>();

/** The drawing library's style for a look; `wrapWidth` breaks lines. */
export function textStyle(look: TextLook, wrapWidth = 0): TextStyle {
  const { size = 20, color = 0xffffff, outline, shadow } = look;
  const options = {
    fontFamily: look.font ?? DEFAULT_FONT,
    fontSize: size,
    fontWeight: look.weight ?? ('normal' as const),
    fontStyle: look.italic ? ('italic' as const) : ('normal' as const),
    fill: color,
    align: look.align ?? ('center' as const),
    lineHeight: look.lineHeight ?? Math.round(size * 1.25),
    letterSpacing: look.spacing ?? 0,
    ...(outline && { stroke: { color: outline.color, width: outline.width, join: 'round' as const } }),
    ...(shadow && {
      dropShadow: { color: shadow.color, distance: shadow.distance, angle: Math.PI / 2, blur: 0, alpha: 1 },
    }),
    ...(wrapWidth && { wordWrap: true, wordWrapWidth: wrapWidth, breakWords: true }),
  };
  const key = JSON.stringify(options);
  const known = styles.get(key);
  if (known) return known;
  const style = new TextStyle({ ...options, fill: fillOf(color) });
  styles.set(key, style);
  return style;
}

export interface TextSize {
  width: number;
  height: number;
}

/** The size of a text as it reads: outlines and shadows take no room. */
export function measureText(text: string, look: TextLook, wrapWidth = 0): TextSize {
  const written = withBlanks(text, look);
  if (text === '') return { width: 0, height: look.lineHeight ?? Math.round((look.size ?? 20) * 1.25) };
  const plain = textStyle({ ...look, outline: undefined, shadow: undefined, color: 0 }, wrapWidth);
  const metrics = CanvasTextMetrics.measureText(written, plain);
  return { width: metrics.maxLineWidth, height: metrics.lineHeight * metrics.lines.length };
}

/** Texts are drawn as pictures, and old phones take none that is larger: a long text gets a coarser one. */
export function textResolution({ width, height }: TextSize): number {
  return Math.min(display.textResolution, LARGEST_PICTURE / Math.max(width, height, 1));
}

/** The text as it is written in this look. */
export function withBlanks(text: string, { blank }: TextLook): string {
  return blank ? text.replaceAll(' ', blank) : text;
}

function fillOf(color: number | readonly number[]): number | FillGradient {
  if (typeof color === 'number') return color;
  const colorStops = color.map((stop, i) => ({ offset: i / (color.length - 1), color: stop }));
  return new FillGradient({
    type: 'linear',
    start: { x: 0, y: 0 },
    end: { x: 0, y: 1 },
    colorStops,
    textureSpace: 'local',
  });
}
