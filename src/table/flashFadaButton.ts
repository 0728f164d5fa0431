import { TableBeanEvent } from '../core/events';
import { hear } from '../core/events/hear';
import { Component, Node, type Point } from '../engine';
import { addFlashTimer } from '../lobby/FlashFadaIcon';
import { isFlashFadaOn } from '../payments/offers/offerRequests';
import { sideButton } from './sideButton';
import type { TableRoom } from './TableRoom';

/** Shows the icon of the limited offer as long as the offer runs. The icon has to be there once: it asks for how long. */
class FlashFadaPlace extends Component {
  constructor(private readonly icon: Node) {
    super();
  }

  override start(): void {
    this.show();
    hear(this, { [TableBeanEvent.EVT_FLASH_FADA_SHOW]: () => this.show() });
  }

  private show(): void {
    this.icon.active = isFlashFadaOn();
  }
}

export function flashFadaButton(table: TableRoom, place: Point): Node {
  const icon = sideButton('FlashFadaIcon', 'FlashFada', () => table.openWindow('FlashFadaView'));
  icon.scale = 0.78;
  addFlashTimer(icon, -24);
  return new Node({ name: 'flash_fada', ...place, components: [new FlashFadaPlace(icon)], children: [icon] });
}
