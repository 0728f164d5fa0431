import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { call, easing, Node, type Point, scaleTo, sequence } from '../../engine';
import { frame, SlidePanel } from '../../kit';
import { magicItem } from './magicItem';
import { DEALER } from './RoomBroadcastUtil';
import { throwMagic } from './throwMagic';

const COLUMNS = 5;
const PITCH = { x: 92, y: 70 };
const FIRST = { x: -183, y: 35 };
const POP = 0.3;
const SHRINK = 0.12;

/** The magic emoji that players may throw at the dealer; pops up where she is tapped. */
export class DealerMagicPanel extends SlidePanel {
  override onLoad(): void {
    super.onLoad();
    g.magicInfo.getShowMagicIds().forEach((id, i) => {
      const x = FIRST.x + (i % COLUMNS) * PITCH.x;
      const y = FIRST.y - Math.floor(i / COLUMNS) * PITCH.y;
      this.node.addChild(magicItem(id, (magicId) => this.throwAtDealer(magicId), { x, y }));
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
export function dealerMagicPanel(place: Point): DealerMagicPanel {
  const background = frame('panel', 490, 156).node;
  const panel = new DealerMagicPanel(place, place, background);
  new Node({ name: 'dealer_magic_panel', ...place, active: false, components: [panel], children: [background] });
  return panel;
}
