import { g } from '../../core/context';
import { type Button, type Children, type Component, display, Node, WIDEST } from '../../engine';
import { closeButton, goldTitle, iconButton, picture, titleEnds } from '../../kit';
import { atEdge } from '../../shell/windows/atEdge';
import { fullWindow } from '../../shell/windows/fullWindow';

/** Height of the bar at the top. */
export const BAR = 82;
const BAR_PICTURE = 98;
const TITLE_Y = 39;
/** What an ornament takes beside the title. On a narrow display a long one has no room for them. */
const END = 76;

export interface ShopWindowLayout {
  component: Component;
  title: string;
  /** Lies below the bar and may slide under it. */
  content: Children;
  /** Stand on the bar; x counts from the display's left edge, and from the right one. */
  left?: Children;
  right?: Children;
  /** Covers everything. */
  above?: Children;
}

/** A window as large as the display, with a bar for its title and its buttons. */
export function shopWindow({ component, title, content, left = [], right = [], above = [] }: ShopWindowLayout): Node {
  const label = goldTitle(title, { name: 'label_title', y: BAR / 2 - TITLE_Y, size: 42 });
  const onBar = (name: string, children: Children, place: { left?: 0; right?: 0 }) =>
    atEdge(new Node({ name, children }), { ...place, top: BAR / 2 });
  const leftNode = onBar('left', left, { left: 0 });
  const taken = Math.max(0, ...leftNode.children.map(({ x, width }) => x + width / 2));
  const hasRoomForEnds = display.width / 2 - taken > label.node.width / 2 + END;
  return fullWindow({
    component,
    background: g.packageConf.isVindleApp() ? 'texture/Lobby_bg_01' : 'texture/fada_bg',
    content: (frame) => [
      ...content,
      atEdge(picture('shop/bar', { width: Math.max(WIDEST, display.width), height: BAR_PICTURE }), {
        top: BAR_PICTURE / 2,
      }),
      onBar('title', [label, ...(hasRoomForEnds ? titleEnds(label) : [])], {}),
      leftNode,
      onBar('right', right, { right: 0 }),
      atEdge(
        closeButton(() => frame.onCloseClick()),
        { right: 50, top: BAR / 2 },
      ),
      ...above,
    ],
  });
}

/** In the row at the right of the bar, beside the close button or one further. */
export function shopBarButton(name: string, icon: string, place: 1 | 2, click: () => void): Button {
  return iconButton({ name, icon, x: -56 - place * 78, width: 72, height: 72, click });
}
