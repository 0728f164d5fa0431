/*
 * Shows the results of past rounds in a narrow panel at the side. It knows nothing of the games'
 * results: `drawRow` draws each one, and the panel only places and shrinks it. Opening calls
 * `opened` to ask for the history, and `createTrend` replaces the rows when it comes.
 */
import { display, Node } from '../../engine';
import { COLOR, SlidePanel, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import type { HistoryReply } from '../HundredInfo';
import { sidePanel } from './sidePanel';

export type HistoryRow = HistoryReply['history'][number];

const WIDTH = 239;
const HEAD = 60;
const HIGHEST_ROW = 44;

/** What the last rounds have brought, the newest on top. */
export class HundredTrendPanel extends SlidePanel {
  constructor(
    { hidden, shown, background }: ReturnType<typeof sidePanel>,
    private readonly rows: Node,
    /** One result in the look of its game. */
    private readonly drawRow: (row: HistoryRow) => Node,
    readonly miniLoading: Node,
    private readonly opened: () => void,
  ) {
    super(hidden, shown, background);
  }

  override playShowAnim(): void {
    super.playShowAnim();
    this.opened();
  }

  /** All rows fit; without any the old ones stay. */
  createTrend({ history }: HistoryReply): void {
    if (history.length === 0) return;
    // On a display 640 high, 544 is left for the rows. Ten would get 54.4 each and are held to 44;
    // twenty get 27.2 and are drawn at 27.2 / 36, about 0.76 of their size.
    const height = Math.min(HIGHEST_ROW, (display.height - HEAD - 36) / history.length);
    this.rows.removeAllChildren();
    // The first result gets the top place, so the history has to come with the newest first.
    history.forEach((result, i) => {
      const row = this.drawRow(result);
      row.y = -(i + 0.5) * height;
      row.scale = Math.min(1, height / 36);
      this.rows.addChild(row);
    });
  }
}

export function hundredTrendPanel(drawRow: (row: HistoryRow) => Node, opened: () => void) {
  const side = sidePanel(WIDTH);
  const top = display.height / 2;
  // The node's origin is the lower edge of the heading, which is why the rows count downwards from
  // it with negative y.
  const rows = new Node({ name: 'rows', y: top - HEAD });
  const words = title('Hasil terakhir', { y: top - 36, size: 24, color: COLOR.tabOn });
  const miniLoading = spinner();
  const panel = new HundredTrendPanel(side, rows, drawRow, miniLoading, opened);
  const children = [side.background, words, rows, miniLoading];
  new Node({ name: 'HundredTrendPanel', x: side.hidden.x, width: WIDTH, active: false, components: [panel], children });
  return panel;
}
