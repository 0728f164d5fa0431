import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, num, recordOf } from '../../core/http/shape';
import { Component, call, type Label, moveTo, Node, type ScrollView, sequence } from '../../engine';
import { COLOR, picture, text, title } from '../../kit';
import { loadContent } from '../../shell/loading/loadContent';

export interface FadaHistoryParts {
  /** Swallows touches beside the panel and closes it. */
  cover: Node;
  panel: Node;
  list: ScrollView;
  empty: Label;
  miniLoading: Node;
}

const purchases = new ApiRequest({
  path: 'pay_order/history',
  reply: { info: listOf(recordOf({ chips: num, /** Seconds. */ deliverTime: num })) },
});
type Purchase = ReplyOf<typeof purchases>['info'][number];

export const HISTORY_WIDTH = 372;
const SLIDE = 0.2;
const ROW = 64;

/** What the player has bought, on a panel that comes in from the display's right edge, where this node is. */
export class FadaHistoryView extends Component {
  constructor(private readonly parts: FadaHistoryParts) {
    super();
  }

  override onLoad(): void {
    const { cover, panel, empty } = this.parts;
    empty.node.active = false;
    cover.on('start', (event) => event.stop(), this);
    cover.on('end', () => this.close(), this);
    panel.on('start', (event) => event.stop(), this);
    panel.on('end', (event) => event.stop(), this);
  }

  open(): void {
    this.node.active = true;
    const { panel } = this.parts;
    panel.stopAllActions();
    panel.x = HISTORY_WIDTH / 2;
    panel.run(moveTo(SLIDE, -HISTORY_WIDTH / 2, panel.y));
    this.parts.list.scrollToStart();
    this.updateData();
  }

  close(): void {
    const { panel } = this.parts;
    panel.stopAllActions();
    panel.run(
      sequence(
        moveTo(SLIDE, HISTORY_WIDTH / 2, panel.y),
        call(() => {
          this.node.active = false;
        }),
      ),
    );
  }

  private updateData(): void {
    const { empty, miniLoading } = this.parts;
    const fill = ({ info }: { info: Purchase[] }) => {
      empty.node.active = info.length === 0;
      this.show(info);
    };
    loadContent(miniLoading, (show) => purchases.send({}, show(fill)));
  }

  private show(bought: readonly Purchase[]): void {
    const { list } = this.parts;
    list.content.removeAllChildren();
    list.content.height = bought.length * ROW;
    for (const [i, purchase] of bought.entries()) {
      const row = historyItem(purchase);
      row.y = -(i + 0.5) * ROW;
      list.content.addChild(row);
    }
  }
}

function historyItem({ chips, deliverTime }: Purchase): Node {
  const left = -HISTORY_WIDTH / 2 + 34;
  return new Node({
    name: 'FadaHistoryItem',
    width: HISTORY_WIDTH,
    height: ROW,
    children: [
      picture('kit/coin', { x: left + 10, width: 36, height: 37 }),
      title(g.func.formatThousands(chips), { x: left + 40, y: 12, size: 24, color: COLOR.pill, align: 'left' }),
      text(g.func.formatDate('yyyy/MM/dd hh:mm', deliverTime * 1000), {
        x: left + 40,
        y: -14,
        size: 16,
        color: COLOR.lost,
        align: 'left',
      }),
    ],
  });
}
