import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { call, easing, Node, type Point, scaleTo, sequence } from '../../engine';
import { frame, SlidePanel } from '../../kit';
import { magicItem } from './magicItem';
import { DEALER } from './RoomBroadcastUtil';
import { throwMagic } from './throwMagic';

const COLUMNS = 5;
const ROWS = 2;
const MARGIN = { x: 30, y: 16 };
/** From one to the next, where there is room for them at their full size. */
const PITCH: Point = { x: 92, y: 70 };
const POP = 0.3;
const SHRINK = 0.12;

/** The magic emoji that players may throw at the dealer; pops up where she is tapped. */
export class DealerMagicPanel extends SlidePanel {
  constructor(
    place: Point,
    background: Node,
    private readonly pitch: Point,
  ) {
    super(place, place, background);
  }

  override onLoad(): void {
    super.onLoad();
    g.magicInfo.getShowMagicIds().forEach((id, i) => {
      const x = ((i % COLUMNS) - (COLUMNS - 1) / 2) * this.pitch.x;
      const y = ((ROWS - 1) / 2 - Math.floor(i / COLUMNS)) * this.pitch.y;
      const place = { x, y, scale: this.pitch.y / PITCH.y };
      this.node.addChild(magicItem(id, (magicId) => this.throwAtDealer(magicId), place));
    });
  }

  override playShowAnim(): void {
    this.node.stopAllActions();
    this.node.active = true;
    this.node.scale = 0.3;
    this.node.run(scaleTo(POP, 1).ease(easing.backOut));
  }

  override playHideAnim(done?: () => void): void {
    const vanish = call(() => {
      this.node.active = false;
      done?.();
    });
    this.node.stopAllActions();
    this.node.run(sequence(scaleTo(SHRINK, 0.3), vanish));
  }

  private throwAtDealer(magicId: number): void {
    throwMagic(magicId, DEALER);
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
  }
}

/** Lies on a table's menu layer; `TablePanels` opens and closes it. */
export function dealerMagicPanel(place: Point, pitch = PITCH): DealerMagicPanel {
  const background = frame('panel', COLUMNS * pitch.x + MARGIN.x, ROWS * pitch.y + MARGIN.y).node;
  const panel = new DealerMagicPanel(place, background, pitch);
  new Node({ name: 'dealer_magic_panel', ...place, active: false, components: [panel], children: [background] });
  return panel;
}
