import { type Children, type Component, Node, pictures } from '../../engine';
import { closeButton, frame, goldTitle, picture, titleEnds } from '../../kit';
import { BaseWindow } from './BaseWindow';
import type { WindowView } from './WindowView';

export interface WindowLayout {
  /** The window's own component; its class bears the window's name. */
  component: WindowView<never> | Component;
  title?: string;
  width?: number;
  height?: number;
  /** Height of the part above the paper. */
  head?: number;
  /** Lies on the paper; coordinates count from the window's middle. */
  content?: Children;
  /** No paper: the content lies on the lacquer. */
  isBare?: boolean;
  /** Another ground than lacquer and paper. */
  background?: Node;
  /** Room for a row of tabs between title and paper. */
  hasTabs?: boolean;
  /** Room for a column of tabs at the left of the paper (`LeftList`). */
  hasSide?: boolean;
  hasClose?: boolean;
}

const PAPER_INSET = 16;
const TABS = 44;
const SIDE = 208;

/**
 * A window in the game's look: a few lines plus its content. Its parts lie under "BaseWindow/content_node/window_bg".
 */
export function windowPrefab(layout: WindowLayout): Node {
  const { width = 860, height = 572, head = 74, title, isBare, hasTabs, hasSide, hasClose = true, component } = layout;
  const paperTop = height / 2 - head - (hasTabs ? TABS : 0);
  const paperBottom = -height / 2 + PAPER_INSET;
  const paperLeft = -width / 2 + (hasSide ? SIDE : PAPER_INSET);
  const paperRight = width / 2 - PAPER_INSET;
  const background = layout.background ?? windowFrame(width, height);
  if (!isBare && !layout.background) {
    const middle = { x: (paperLeft + paperRight) / 2, y: (paperTop + paperBottom) / 2 };
    background.addChild(frame('paper', paperRight - paperLeft, paperTop - paperBottom, middle).node);
  }
  if (title) background.addChild(windowTitle(title, height / 2 - head / 2 - 3));
  background.name = 'window_bg';
  const content = new Node({ name: 'content_node', width, height, children: [background] });
  const base = new BaseWindow(background, content);
  const root = new Node({
    name: component.constructor.name,
    width,
    height,
    components: [component],
    children: [new Node({ name: 'BaseWindow', width, height, components: [base], children: [content] })],
  });
  background.addChildren(layout.content ?? []);
  if (hasClose) {
    background.addChild(closeButton(() => base.onCloseClick(), { x: width / 2 - 16, y: height / 2 - 14 }).node, 10);
  }
  return root;
}

/** Frames carry batik, which must not be stretched: every usual size is a picture of its own. */
function windowFrame(width: number, height: number): Node {
  const drawn = `window/${width}x${height}`;
  return (pictures.frame(drawn) ? picture(drawn) : frame('window', width, height)).node;
}

/** A gold title between two ornaments. */
function windowTitle(content: string, y: number): Node {
  const label = goldTitle(content, { name: 'label_title' });
  return new Node({ name: 'title', y, children: [label, ...titleEnds(label)] });
}
