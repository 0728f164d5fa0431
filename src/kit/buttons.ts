import { Button, type Children, type Label, Node, type NodeOptions } from '../engine';
import { COLOR, TONE_OUTLINE, type Tone } from './look';
import { FRAME_ROOM, picture } from './pictures';
import { outlined, text, title } from './text';

export interface KitButtonOptions extends Pick<NodeOptions, 'name' | 'x' | 'y' | 'z' | 'active'> {
  label: string;
  tone?: Tone;
  /** 60 high, 46 high, or the one hero button of a screen, 76 high. */
  size?: 'normal' | 'small' | 'hero';
  width?: number;
  click?: () => void;
  interactable?: boolean;
  fontSize?: number;
  children?: Children;
}

const SIZES = {
  normal: { picture: 'button', height: 60, width: 180, font: 29, sink: 5 },
  small: { picture: 'button-small', height: 46, width: 120, font: 23, sink: 3 },
  hero: { picture: 'button-hero', height: 76, width: 236, font: 34, sink: 5 },
} as const;

/** A glazed button with a word on it; the word's node is called "label". */
export function button(options: KitButtonOptions): Button {
  const { label, tone = 'green', size = 'normal', click, interactable, fontSize, children = [], ...node } = options;
  const kind = SIZES[size];
  const width = options.width ?? kind.width;
  const face = `kit/${kind.picture}-${tone}`;
  const control = new Button({
    click,
    interactable,
    pressed: `${face}-down`,
    disabled: `kit/${size === 'small' ? 'button-small' : 'button'}-grey`,
    sink: kind.sink,
    usableChanged: greysOut(tone),
  });
  picture(face, {
    name: 'button',
    ...node,
    width: width + FRAME_ROOM * 2,
    height: kind.height + FRAME_ROOM * 2,
    components: [control],
    children: [
      title(label, {
        y: 3,
        size: fontSize ?? kind.font,
        color: COLOR.white,
        outline: TONE_OUTLINE[tone],
        maxWidth: width - 24,
      }),
      ...children,
    ],
  });
  return control;
}

/** Another colour for a button that changes its meaning. */
export function changeTone(control: Button, tone: Tone, size: 'normal' | 'small' = 'normal'): void {
  const face = `kit/${SIZES[size].picture}-${tone}`;
  control.usePictures({ normal: face, pressed: `${face}-down` });
  greysOut(tone)(control);
}

/** For a button of one's own: its word turns grey with it. */
export const greysOut =
  (tone: Tone) =>
  ({ label, interactable }: Button): void =>
    outlineWord(label, interactable ? tone : 'grey');

/** The outline that belongs to what the word lies on. */
export function outlineWord(word: Label, tone: Tone): void {
  word.change(outlined(TONE_OUTLINE[tone], word.size));
}

export interface RoundButtonOptions extends Pick<NodeOptions, 'name' | 'x' | 'y' | 'z' | 'active'> {
  /** Path of the glyph. */
  icon: string;
  tone?: Exclude<Tone, 'grey'>;
  click?: () => void;
  iconSize?: number;
}

/** A brass-ringed round button with one glyph. */
export function roundButton(options: RoundButtonOptions): Button {
  const { icon, tone = 'plum', click, iconSize = 40, ...node } = options;
  const control = new Button({ click, pressed: `kit/round-${tone}-down`, sink: 2 });
  picture(`kit/round-${tone}`, {
    name: 'button',
    ...node,
    components: [control],
    children: [picture(icon, { name: 'icon', width: iconSize, height: iconSize })],
  });
  return control;
}

/** Explains what is beside it. */
export const helpButton = (options: Omit<RoundButtonOptions, 'icon' | 'tone' | 'iconSize'>): Button =>
  roundButton({ ...options, icon: 'icon/help', tone: 'blue', iconSize: 50 });

export function closeButton(click: () => void, node: Pick<NodeOptions, 'name' | 'x' | 'y'> = {}): Button {
  const control = new Button({ click, pressed: 'kit/close-down' });
  picture('kit/close', { name: 'btn_close', ...node, components: [control] });
  return control;
}

export interface IconButtonOptions extends Pick<NodeOptions, 'name' | 'x' | 'y' | 'z' | 'active' | 'width' | 'height'> {
  /** Path of the picture; a button may bring an animation among its children instead. */
  icon?: string;
  label?: string;
  click?: () => void;
  children?: Children;
}

/** A picture to tap with its name under it, as in the lobby's bars. It shrinks under the finger. */
export function iconButton(options: IconButtonOptions): Button {
  const { icon, label, click, children = [], ...node } = options;
  const control = new Button({ click });
  new Node({
    name: 'button',
    width: 96,
    height: 96,
    ...node,
    components: [control],
    children: [
      ...(icon ? [picture(icon, { name: 'icon' })] : []),
      ...(label ? [text(label, { y: -42, size: 17, color: COLOR.light, outline: COLOR.outline })] : []),
      ...children,
    ],
  });
  return control;
}
