import { display, Node } from '../../engine';
import { frame, SlidePanel } from '../../kit';

const MARGIN = 10;
const RIM = 12;

export const PAPER_WIDTH = 436;
export const paperHeight = (): number => display.height - 2 * (MARGIN + RIM);

/** Something to read at the left edge of the table, from its top to its foot. */
export function sidePanel(name: string, children: readonly Node[]): SlidePanel {
  const width = PAPER_WIDTH + 26;
  const height = paperHeight() + 2 * RIM;
  const background = new Node({
    name: 'bg_node',
    width,
    height,
    children: [frame('panel', width - 4, height), frame('paper', PAPER_WIDTH, paperHeight()), ...children],
  });
  const edge = -display.width / 2;
  const panel = new SlidePanel({ x: edge - width / 2, y: 0 }, { x: edge + width / 2, y: 0 }, background);
  new Node({ name, x: panel.hidden.x, active: false, components: [panel], children: [background] });
  return panel;
}
