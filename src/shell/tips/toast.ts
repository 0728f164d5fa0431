import { delay, director, display, fadeOut, moveBy, Node, removeSelf, sequence, together } from '../../engine';
import { COLOR, FRAME_ROOM, picture, text } from '../../kit';
import { LAYER } from '../layers';

const LEAVING = 0.5;
const RISE = 70;
const SIDE_ROOM = 48;

/** A few words on a pill that rises and fades away. */
export function toast(content: string, seconds = 2, y = display.height / 3): void {
  if (!content) return;
  const label = text(content, { size: 20, color: COLOR.toast, name: 'text', maxWidth: display.width - 2 * SIDE_ROOM });
  const pill = picture('texture/toast_bg', {
    name: 'toast_bg',
    width: label.node.width + SIDE_ROOM + FRAME_ROOM * 2,
    height: 42 + FRAME_ROOM * 2,
  });
  const node = new Node({ name: 'toast', x: display.width / 2, y, children: [pill, label] });
  director.root.addChild(node, LAYER.toasts);
  node.run(sequence(delay(seconds), together(moveBy(LEAVING, 0, RISE), fadeOut(LEAVING)), removeSelf()));
}
