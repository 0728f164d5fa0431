import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { Component, display, Node } from '../../engine';
import { redDot } from '../../kit';
import { flashFadaButton } from '../flashFadaButton';
import { sideButton } from '../sideButton';
import type { TableScene } from '../TableScene';

/** The buttons at the left edge of a table: exchange tasks in two editions, the rest as the server offers it. */
export class SideButtons extends Component {
  constructor(
    private readonly exchange: Node,
    private readonly exchangeDot: Node,
    private readonly pointPlay: Node,
  ) {
    super();
  }

  override onLoad(): void {
    this.show();
    hear(this, {
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: () => this.show(),
      [LobbyBeanEvent.UPDATA_POINT_PLAY_STATE]: () => this.show(),
    });
  }

  private show(): void {
    const { redDot: dots, funcSta } = g.user;
    this.exchange.active = g.packageConf.isLudraApp() || g.packageConf.isKorrinApp();
    this.exchangeDot.active = dots?.exchangeTask === 1;
    this.pointPlay.active = funcSta?.pointPlay === 1;
  }
}

/** The offer stands above the tasks, where the game has room for it. Both leave room for the banker's mark. */
export function sideButtons(table: TableScene, offerY = 185): Node {
  const x = -display.width / 2 + 42;
  const y = -display.height / 2;
  const exchangeDot = redDot({ name: 'base_red_dot', x: 19, y: 23 });
  const exchange = sideButton('exchange_tesk_btn', 'RoomExchangeTaskIcon', () => table.openWindow('ExchangeTaskView'));
  const pointPlay = sideButton('point_play_btn', 'PointPlayIcon', () => table.openWindow('PointPlayView'));
  exchange.setPosition(x, y + 110);
  exchange.addChild(exchangeDot);
  pointPlay.setPosition(x, display.height / 2 - 112);
  return new Node({
    name: 'side_buttons',
    components: [new SideButtons(exchange, exchangeDot, pointPlay)],
    children: [exchange, pointPlay, flashFadaButton(table, { x: x - 11, y: y + offerY })],
  });
}
