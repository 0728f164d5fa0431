import { EditBox, type EditBoxOptions, Node } from '../engine';
import { COLOR } from './look';
import { frame } from './pictures';
import { text } from './text';

export interface InputOptions extends Omit<EditBoxOptions, 'label'> {
  name?: string;
  x?: number;
  y?: number;
  width: number;
  height?: number;
  size?: number;
  align?: 'left' | 'center';
}

const PADDING = 16;

/** A well in the paper to write in. */
export function input({
  name,
  x,
  y,
  width,
  height = 46,
  size = 22,
  align = 'left',
  ...options
}: InputOptions): EditBox {
  const room = width - 2 * PADDING;
  const label = text('', {
    size,
    align,
    x: align === 'left' ? -room / 2 : 0,
    color: COLOR.ink,
    ...(options.isMultiline
      ? { wrapWidth: room, y: height / 2 - PADDING / 2, node: { anchorY: 1 } }
      : { maxWidth: room }),
  });
  const editBox = new EditBox({ ...options, label });
  new Node({
    name: name ?? 'input',
    x,
    y,
    width,
    height,
    components: [editBox],
    children: [frame('well', width, height), label],
  });
  return editBox;
}
