import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { Component, call, easing, moveTo, type Node, sequence } from '../../engine';

const SLIDE = 0.3;

/** Keeps the slot machine behind the table's edge until somebody taps on its icon there. */
export class SlotDrawer extends Component {
  isOpen = false;
  private isSliding = false;
  private isTurning = false;

  constructor(
    private readonly slotContext: Node,
    private readonly edge: Node,
    /** Where it stands when open, from where it is folded. */
    private readonly openX: number,
  ) {
    super();
  }

  override onLoad(): void {
    // the own turn has come, a menu opens or a hand ends
    hear(this, { [TableBeanEvent.EVT_TABLE_SLOT_FOLD]: () => this.fold() });
  }

  /** By now the pictures are on their way: the machine is complete when it first slides in. */
  override start(): void {
    this.rest();
  }

  open(): void {
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
    if (this.isSliding) return;
    g.eventCenter.emit(TableBeanEvent.EVT_CLOSE_SLOT_HINT);
    this.isOpen = true;
    this.edge.active = false;
    this.slotContext.active = true;
    this.slide(this.openX);
  }

  fold(): void {
    if (!this.isOpen || this.isSliding) return;
    this.isOpen = false;
    this.edge.active = true;
    this.slide(0);
  }

  /** The reels may turn on behind the edge; otherwise nothing there costs time. */
  keepAwake(isTurning: boolean): void {
    this.isTurning = isTurning;
    this.rest();
  }

  private rest(): void {
    this.slotContext.active = this.isOpen || this.isTurning || this.isSliding;
  }

  private slide(x: number): void {
    const { slotContext } = this;
    g.audio.playSound('SLOT_START');
    this.isSliding = true;
    const way = moveTo(SLIDE, x, 0).ease(this.isOpen ? easing.backOut : easing.sineIn);
    slotContext.run(
      sequence(
        way,
        call(() => {
          this.isSliding = false;
          this.rest();
        }),
      ),
    );
  }
}
