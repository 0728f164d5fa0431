import { type Children, type Component, display, Node } from '../../engine';
import { picture } from '../../kit';
import { BaseWindow } from './BaseWindow';

export interface FullWindowLayout {
  /** The window's own component; its class bears the window's name. */
  component: Component;
  /** As high as the display and as wide as the widest one. */
  background: string;
  content(frame: BaseWindow): Children;
}

/** A window as large as the display, with a scene of its own. */
export function fullWindow({ component, background, content }: FullWindowLayout): Node {
  const { width, height } = display;
  const scene = new Node({ name: 'window_bg', width, height, children: [picture(background)] });
  const contentNode = new Node({ name: 'content_node', width, height, children: [scene] });
  const base = new BaseWindow(scene, contentNode);
  scene.addChildren(content(base));
  const frame = new Node({ name: 'BaseWindow', width, height, components: [base], children: [contentNode] });
  return new Node({ name: component.constructor.name, width, height, components: [component], children: [frame] });
}
