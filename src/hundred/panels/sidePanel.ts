/*
 * Builds a panel node with the height of the display, together with the two resting points between
 * which it can be moved.
 */
import { display, Node, type Point } from '../../engine';
import { frame } from '../../kit';

const BEYOND = 20;

export interface SidePanel {
  background: Node;
  hidden: Point;
  shown: Point;
}

/** A panel as high as the display that waits beyond its right edge. */
export function sidePanel(width: number): SidePanel {
  const { height } = display;
  const edge = display.width / 2;
  const background = new Node({
    name: 'bg_node',
    width,
    height,
    children: [
      frame('panel', width + BEYOND, height - 8, { x: BEYOND / 2 }),
      frame('paper', width + BEYOND - 20, height - 28, { x: BEYOND / 2 }),
    ],
  });
  // With a display 1280 wide and a width of 300, hidden x is 800 and shown x is 490.
  return { background, hidden: { x: edge + width / 2 + 10, y: 0 }, shown: { x: edge - width / 2, y: 0 } };
}
