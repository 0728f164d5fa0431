import { Label, Node, type NodeOptions, ProgressBar, Slider, Toggle } from '../engine';
import { COLOR } from './look';
import { FRAME_ROOM, frame, picture } from './pictures';
import { text, title } from './text';

type Place = Pick<NodeOptions, 'name' | 'x' | 'y' | 'z' | 'active'>;

export interface ProgressOptions extends Place {
  width: number;
  height?: number;
  /** Green when complete or counting to a claim, amber while on the way. */
  tone?: 'green' | 'amber';
  /** On lacquer instead of paper. */
  dark?: boolean;
  progress?: number;
  /** Lies on the bar, in a node called "label". */
  label?: string;
}

export function progressBar(options: ProgressOptions): ProgressBar {
  const { width, height = 24, tone = 'green', dark, progress, label, ...place } = options;
  const inner = { width: width - 5, height: height - 5 };
  const bar = picture(`kit/progress-${tone}`, {
    name: 'bar',
    anchorX: 0,
    x: -inner.width / 2 - FRAME_ROOM,
    width: inner.width + FRAME_ROOM * 2,
    height: inner.height + FRAME_ROOM * 2,
  });
  const control = new ProgressBar({
    bar: bar.node,
    full: inner.width + FRAME_ROOM * 2,
    least: inner.height + FRAME_ROOM * 2,
    progress,
  });
  const children = [frame(dark ? 'progress-dark' : 'progress', width, height), bar];
  const outline = tone === 'green' ? 0x1e4a22 : 0x7a2a10;
  const words = text(label ?? '', { size: height * 0.72, color: COLOR.white, outline, outlineWidth: 3.5 });
  new Node({ name: 'progress', width, height, ...place, components: [control], children: [...children, words] });
  return control;
}

export interface SliderOptions extends Place {
  width: number;
  progress?: number;
  slid?: (progress: number) => void;
}

export function slider({ width, progress = 0, slid, ...place }: SliderOptions): Slider {
  const rail = progressBar({ width, height: 18, tone: 'amber', progress });
  const knob = picture('kit/knob', { name: 'knob' });
  const fill = (value: number) => {
    rail.progress = value;
  };
  const control = new Slider({
    knob: knob.node,
    length: width - 24,
    progress,
    moved: fill,
    slid,
  });
  new Node({ name: 'slider', width: width + 24, height: 56, ...place, components: [control], children: [rail, knob] });
  return control;
}

export interface SwitchOptions extends Place {
  isChecked?: boolean;
  changed?: (isChecked: boolean) => void;
}

/** ON and OFF. */
export function toggle({ isChecked, changed, ...place }: SwitchOptions = {}): Toggle {
  return twoPictures('kit/toggle-on', 'kit/toggle-off', 'toggle', { isChecked, changed, ...place });
}

/** A box with a tick. */
export function check({ isChecked, changed, ...place }: SwitchOptions = {}): Toggle {
  return twoPictures('kit/check-on', 'kit/check-off', 'check', { isChecked, changed, ...place });
}

function twoPictures(on: string, off: string, name: string, options: SwitchOptions): Toggle {
  const { isChecked, changed, ...place } = options;
  const control = new Toggle({ on, off, isChecked, changed });
  picture(isChecked ? on : off, { name, ...place, components: [control] });
  return control;
}

/** Something new waits here. With a number it says how much. */
export function redDot(options: Place & { count?: number } = {}): Node {
  const { count, ...place } = options;
  const dot = picture(count === undefined ? 'kit/dot' : 'kit/dot-large', { name: 'red_dot', ...place }).node;
  if (count !== undefined) dot.addChild(title(count, { size: 15, color: COLOR.white, y: 1, maxWidth: 23 }).node);
  return dot;
}

export interface PillOptions extends Place {
  width: number;
  height?: number;
  size?: number;
  /** Path of a picture at the left end. */
  icon?: string;
  /** Words, whose node is then called "label", or a label that somebody else writes on. */
  label?: string | number | Label;
}

/** Between a pill's icon and its words, and after them. */
const ICON_GAP = 6;

/** An amount or fact over a scene. */
export function pill({ width, height = 30, size = 20, icon, label = '', ...place }: PillOptions): Node {
  const shift = icon ? height / 2 : 0;
  const longest = width - height - (icon ? 2 * ICON_GAP : 0);
  return new Node({
    name: 'pill',
    width,
    height,
    ...place,
    children: [
      frame('pill', width, height),
      ...(icon ? [picture(icon, { name: 'icon', x: -width / 2 + height / 2, width: height, height })] : []),
      label instanceof Label ? label : title(label, { x: shift, size, color: COLOR.pill, maxWidth: longest }),
    ],
  });
}

/** A strip for discounts and news. */
export function ribbon(
  label: string,
  options: Place & { tone?: 'red' | 'green'; width?: number; size?: number } = {},
): Node {
  const { tone = 'red', width = 70, size = 20, ...place } = options;
  const strip = picture(`kit/ribbon-${tone}`, { name: 'ribbon', ...place, width: width + 48, height: 48 }).node;
  const outline = tone === 'red' ? 0x570a28 : 0x0c4630;
  strip.addChild(title(label, { size, color: COLOR.white, outline, outlineWidth: 4, maxWidth: width }).node);
  return strip;
}
