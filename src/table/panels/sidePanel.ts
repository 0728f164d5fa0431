import { display, Node } from '../../engine';
import { frame, SlidePanel } from '../../kit';

const MARGIN = 10;
/** The paper of a side panel. */
export const SIDE_PAPER = { width: 436, height: 596 };

/** Something to read at the left edge of the table. */
export function sidePanel(name: string, children: readonly Node[]): SlidePanel {
  const width = SIDE_PAPER.width + 26;
  const height = 640 - 2 * MARGIN;
  const background = new Node({
    name: 'bg_node',
    width,
    height,
    children: [frame('panel', width - 4, height), frame('paper', SIDE_PAPER.width, SIDE_PAPER.height), ...children],
  });
  const edge = -display.width / 2;
  const panel = new SlidePanel({ x: edge - width / 2, y: 0 }, { x: edge + width / 2, y: 0 }, background);
  new Node({ name, x: panel.hidden.x, active: false, components: [panel], children: [background] });
  return panel;
}
