import { display, Node, Skeleton } from '../../engine';
import { COLOR, title } from '../../kit';
import { BaseWindow } from '../../shell/windows/BaseWindow';
import type { WindowView } from '../../shell/windows/WindowView';
import type { HundredTotalParts } from './HundredTotalAnim';

/** A ribbon over the table with what was won or lost, and no frame around it. `below` stands under the amount. */
export function totalAnimPrefab(
  skeleton: string,
  make: (parts: HundredTotalParts) => WindowView<never>,
  below: readonly Node[] = [],
): Node {
  const anim = new Skeleton(skeleton);
  const count = title('', { name: 'count_label', y: -74, size: 52, outline: COLOR.outline, outlineWidth: 8 });
  const background = new Node({ name: 'window_bg', width: 420, height: 330, children: [count, ...below] });
  const content = new Node({
    name: 'content_node',
    y: 30,
    children: [new Node({ name: 'anim_node', y: 40, components: [anim] }), background],
  });
  const base = new BaseWindow(background, content);
  const view = make({ anim, count });
  return new Node({
    name: view.constructor.name,
    width: display.width,
    height: display.height,
    components: [view],
    children: [new Node({ name: 'BaseWindow', components: [base], children: [content] })],
  });
}
