import { Node, type NodeOptions, Sprite, type SpriteOptions } from '../engine';

export interface PictureOptions extends NodeOptions, SpriteOptions {}

/** A packaged picture; with a width and height it is stretched to them. */
export function picture(path: string, options: PictureOptions = {}): Sprite {
  const { fixedSize, keepsShape, insets, ...node } = options;
  const sprite = new Sprite(path, { fixedSize, keepsShape, insets });
  new Node({ name: path.slice(path.lastIndexOf('/') + 1), ...node, components: [sprite, ...(node.components ?? [])] });
  return sprite;
}

/** Room that every frame's picture leaves around it for outline and shadow. */
export const FRAME_ROOM = 8;

export type FrameKind =
  | 'window'
  | 'panel'
  | 'panel-flat'
  | 'bar'
  | 'paper'
  | 'row'
  | 'row-on'
  | 'well'
  | 'plate'
  | 'pill'
  | 'pill-green'
  | 'pill-amber'
  | 'pill-red'
  | 'pill-grey'
  | 'pill-blue'
  | 'toast'
  | 'tab'
  | 'tab-on'
  | 'progress'
  | 'progress-dark';

/** A frame of the kit around an area of that size. */
export function frame(kind: FrameKind, width: number, height: number, options: NodeOptions = {}): Sprite {
  return picture(`kit/${kind}`, {
    name: kind,
    ...options,
    width: width + FRAME_ROOM * 2,
    height: height + FRAME_ROOM * 2,
  });
}
