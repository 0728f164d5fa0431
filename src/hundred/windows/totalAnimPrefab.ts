import { display, Node, Skeleton } from '../../engine';
import { button, COLOR, title } from '../../kit';
import { BaseWindow } from '../../shell/windows/BaseWindow';
import type { WindowView } from '../../shell/windows/WindowView';
import type { HundredTotalParts } from './HundredTotalAnim';

/** A ribbon over the table with what was won or lost, and no frame around it. */
export function totalAnimPrefab(skeleton: string, make: (parts: HundredTotalParts) => WindowView<never>): Node {
  const anim = new Skeleton(skeleton);
  const count = title('', { name: 'count_label', y: -74, size: 52, outline: COLOR.outline, outlineWidth: 8 });
  const okButton = button({ name: 'btn_yes', label: '', width: 170, y: -148, click: () => base.onCloseClick() });
  const background = new Node({ name: 'window_bg', width: 420, height: 330, children: [count, okButton] });
  const content = new Node({
    name: 'content_node',
    y: 30,
    children: [new Node({ name: 'anim_node', y: 40, components: [anim] }), background],
  });
  const base = new BaseWindow(background, content);
  const view = make({ anim, count, okButton });
  return new Node({
    name: view.constructor.name,
    width: display.width,
    height: display.height,
    components: [view],
    children: [new Node({ name: 'BaseWindow', components: [base], children: [content] })],
  });
}
