import { exchangeTaskList } from '../../../activities/tasks/ExchangeTaskList';
import { Button, display, Layout, Mask, Node, type Prefab, ScrollView } from '../../../engine';
import { redDot } from '../../../kit';
import { ExchangeShopView } from '../../../payments/exchange/ExchangeShopView';
import { goodsGrid } from '../../../payments/exchange/GoodsGrid';
import { exchangeNewGuideNode } from '../../../payments/exchange/guide/ExchangeNewGuideNode';
import { TAB_LOOKS } from '../../../payments/exchange/shopTabs';
import { fadaLeftTab } from '../../../payments/shop/FadaLeftTab';
import { purse } from '../../../payments/shop/purse';
import { BAR, shopBarButton, shopWindow } from '../../../payments/shop/shopWindow';
import { marquee } from '../../../shell/lists/Marquee';
import { spinner } from '../../../shell/loading/spinner';
import { atEdge } from '../../../shell/windows/atEdge';

const COLUMN = 226;
const MARGIN = 20;
const NEWS = 52;

const prefab: Prefab = {
  create() {
    const { width, height } = display;
    const room = { x: (COLUMN - MARGIN) / 2 + 6, width: width - COLUMN - MARGIN };
    const page = { height: height - BAR - NEWS };
    const tickets = purse('ticket', 110, { x: 228 });
    tickets.addComponent(new Button({ click: () => view.onTickteClick() }));

    const column = new Node({
      ...{ name: 'content', anchorX: 0, anchorY: 1 },
      components: [new Layout({ gap: 4, padding: 10 })],
    });
    const columnView = new Node({
      ...{ name: 'tabs', anchorX: 0, y: -BAR / 2, width: COLUMN, height: height - BAR },
      components: [new ScrollView({ content: column }), new Mask()],
      children: [column],
    });
    const winners = marquee({ x: room.x, y: height / 2 - BAR - NEWS / 2 - 2, width: room.width - 12 });
    const pages = new Node({ name: 'pages', x: room.x, y: -(BAR + NEWS) / 2 });
    const guide = exchangeNewGuideNode();
    const miniLoading = spinner({ x: room.x });
    const view = new ExchangeShopView({
      winners,
      column,
      createTab: (key, chosen) =>
        fadaLeftTab({
          ...{ name: `tab_${key}`, ...TAB_LOOKS[key], isDiscarded: key === 'expect', chosen },
          children: [redDot({ x: 78, y: 30, active: false })],
        }),
      pages,
      createGrid: () => goodsGrid({ width: room.width, ...page }),
      createTasks: () => exchangeTaskList({ width: room.width - 20, ...page }).node,
      guide,
      miniLoading,
    });
    return shopWindow({
      component: view,
      title: 'Toko Tukar',
      content: [pages, winners, atEdge(columnView, { left: 0 })],
      left: [purse('chips', 142, { x: 94 }), tickets],
      right: [
        shopBarButton('history_button', 'icon/history', 2, () => view.onHistoryBtnClick()),
        shopBarButton('help_button', 'icon/help', 1, () => view.onHelpBtnClick()),
      ],
      above: [miniLoading, guide],
    });
  },
};
export default prefab;
