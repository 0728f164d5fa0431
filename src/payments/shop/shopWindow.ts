import { g } from '../../core/context';
import { type Children, type Component, display, type Node } from '../../engine';
import { closeButton, goldTitle, picture } from '../../kit';
import { fullWindow } from '../../shell/windows/fullWindow';

/** Height of the bar at the top. */
export const BAR = 82;
const BAR_PICTURE = 98;
const TITLE_Y = 39;

export interface ShopWindowLayout {
  component: Component;
  title: string;
  /** Lies below the bar and may slide under it. */
  content: Children;
  /** Stands on the bar, whose middle is `barY()`. */
  bar?: Children;
  /** Covers everything. */
  above?: Children;
}

export const barY = (): number => display.height / 2 - BAR / 2;

/** A window as large as the display, with a bar for its title and its buttons. */
export function shopWindow({ component, title, content, bar = [], above = [] }: ShopWindowLayout): Node {
  const { width, height } = display;
  const label = goldTitle(title, { name: 'label_title', y: height / 2 - TITLE_Y, size: 42 });
  const side = label.node.width / 2 + 44;
  return fullWindow({
    component,
    background: g.packageConf.isVindleApp() ? 'texture/Lobby_bg_01' : 'texture/fada_bg',
    content: (frame) => [
      ...content,
      picture('shop/bar', { name: 'fada_top_bg', y: height / 2 - BAR_PICTURE / 2 }),
      label,
      picture('kit/title-left', { x: -side, y: barY() }),
      picture('kit/title-left', { x: side, y: barY(), scaleX: -1 }),
      ...bar,
      closeButton(() => frame.onCloseClick(), { x: width / 2 - 50, y: barY() }),
      ...above,
    ],
  });
}
