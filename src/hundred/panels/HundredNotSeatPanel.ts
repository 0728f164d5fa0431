/*
 * Lists the people at the table who have no seat, in a panel that slides in from the side. The
 * rows are kept even while the panel is closed: opening shows the ones known so far and then calls
 * `opened` to ask for newer ones. Those arrive through `filterNotSeatData`, which redraws the list
 * if the panel is still open. A tap on a person opens his profile and asks for the menu panels to
 * close.
 */
import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { fill } from '../../core/lang/fill';
import { Button, display, type Label, Node, ScrollView } from '../../engine';
import { COLOR, SlidePanel, text, title } from '../../kit';
import { inPairs } from '../../shell/lists/inPairs';
import { type LongList, longList } from '../../shell/lists/LongList';
import { spinner } from '../../shell/loading/spinner';
import { openPlayer } from '../../shell/openPlayer';
import { playerHead } from '../../shell/pictures/playerHead';
import type { Looker } from '../HundredInfo';
import { sidePanel } from './sidePanel';

/** Two stand side by side. */
type Row = readonly Looker[];

const WIDTH = 386;
const ROW = 76;
/**
 * From the middle of a row to the middle of a person. Each is 2 * 90 - 8 = 172 wide, which leaves
 * a gap of 8 between the two.
 */
const COLUMN = 90;

/** Who stands around the table. */
export class HundredNotSeatPanel extends SlidePanel {
  private rows: readonly Row[] = [];

  constructor(
    { hidden, shown, background }: ReturnType<typeof sidePanel>,
    private readonly list: LongList<Row>,
    private readonly count: Label,
    readonly miniLoading: Node,
    private readonly opened: () => void,
  ) {
    super(hidden, shown, background);
  }

  override playShowAnim(): void {
    super.playShowAnim();
    // The list isn't touched while the panel is closed, so it has to catch up with the stored rows
    // here, before it is scrolled to its start.
    this.list.show(this.rows);
    this.list.node.component(ScrollView).scrollToStart();
    this.opened();
  }

  /**
   * May be called at any time: a closed panel just stores the rows, but the count is written
   * either way.
   */
  filterNotSeatData(lookers: readonly Looker[]): void {
    this.rows = inPairs(lookers, this.rows);
    if (this.isOpen) this.list.show(this.rows);
    const words = g.lang.getContent('korrin_hundred.notSeatCountLabel');
    this.count.text = fill(words, { count: lookers.length });
  }
}

function person(looker: Looker, x: number): Node {
  const { uid, name, chips, gender, sPic } = looker;
  const show = () => {
    // An empty name is replaced by the uid, as in the row itself, and the one picture serves for
    // both sizes.
    openPlayer({ uid, name: name || String(uid), gender, mPic: sPic, sPic });
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
  };
  return new Node({
    name: 'HundredNotSeatPlayerItem',
    x,
    width: 2 * COLUMN - 8,
    height: ROW - 4,
    components: [new Button({ click: show, pressScale: 0.97 })],
    children: [
      playerHead({ gender, pic: sPic, size: 54, x: -56 }),
      text(name || uid, { x: -22, y: 12, size: 19, align: 'left', maxWidth: 104, keepsSize: true }),
      title(g.func.formatBigInt(chips), { x: -22, y: -12, size: 20, color: COLOR.amount, align: 'left' }),
    ],
  });
}

/** `opened` brings the newest list. */
export function hundredNotSeatPanel(opened: () => void): HundredNotSeatPanel {
  const side = sidePanel(WIDTH);
  const count = text('', { name: 'playerCountLabel', y: display.height / 2 - 40, size: 20, color: COLOR.inkSoft });
  // On a display 640 high, (640 - 92) / 76 is about 7.2, so seven rows are shown in a height of
  // 532.
  const list = longList<Row>({
    name: 'scrollView',
    y: -16,
    width: WIDTH - 24,
    // whole rows only
    height: Math.floor((display.height - 92) / ROW) * ROW,
    pitch: ROW,
    // The first of a pair stands on the left and the second on the right; somebody left over
    // without a partner stays on the left.
    row: (lookers) =>
      new Node({ name: 'row', children: lookers.map((looker, i) => person(looker, i ? COLUMN : -COLUMN)) }),
  });
  const miniLoading = spinner();
  const panel = new HundredNotSeatPanel(side, list, count, miniLoading, opened);
  // The panel starts inactive at its hidden place, where sliding in begins.
  new Node({
    name: 'HundredNotSeatPanel',
    x: side.hidden.x,
    width: WIDTH,
    active: false,
    components: [panel],
    children: [side.background, count, list, miniLoading],
  });
  return panel;
}
