import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { whileHere } from '../../core/http/whileHere';
import { escapeMarkup, type Node } from '../../engine';
import type { Marquee } from '../../shell/lists/Marquee';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import type { FadaLeftTab } from '../shop/FadaLeftTab';
import { type ExchangeList, exchangeList, latestExchanges } from './exchangeRequests';
import type { GoodsGrid } from './GoodsGrid';
import { startExchangeGuide } from './guide/ExchangeNewGuideControl';
import type { ExchangeNewGuideNode } from './guide/ExchangeNewGuideNode';
import { sortGoods, type TabKey, tabKeys } from './shopTabs';

export interface ExchangeShopParts {
  winners: Marquee;
  /** Holds the tabs. */
  column: Node;
  createTab: (key: TabKey, chosen: () => void) => FadaLeftTab;
  /** Holds the lists of goods. */
  pages: Node;
  createGrid: () => GoodsGrid;
  createTasks: () => Node;
  guide: ExchangeNewGuideNode;
  miniLoading: Node;
}

const GUIDE_DELAY = 0.1;

/** The shop where tickets are changed into chips and other goods. */
export class ExchangeShopView extends WindowView {
  private goods: ReturnType<typeof sortGoods> = new Map();
  private readonly tabs = new Map<TabKey, FadaLeftTab>();
  private readonly grids = new Map<TabKey, GoodsGrid>();
  private tasks!: Node;

  constructor(private readonly parts: ExchangeShopParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [LobbyBeanEvent.UPDATE_EXCHANGE_ITEM]: () => this.loadGoods(),
      [LobbyBeanEvent.UPDATE_EXCHANGE_HISTORY]: () => this.loadWinners(),
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: () => this.showTaskDot(),
    });
    this.loadGoods();
    this.loadWinners();
  }

  override onDestroy(): void {
    g.exchangeNewGuideControl = undefined;
  }

  onHelpBtnClick(): void {
    g.ui.showWindow('ExchangeShopHelpView', { isParentShow: true });
  }

  onHistoryBtnClick(): void {
    g.ui.showWindow('ExchangeShopHistoryView', { isParentShow: true });
  }

  /** More tickets come from tasks. */
  onTickteClick(): void {
    g.exchangeNewGuideControl?.setGuideEnd();
    g.ui.showWindow('NewTaskView');
  }

  private showTaskDot(): void {
    const dot = this.tabs.get('task')?.node.get('red_dot');
    if (dot) dot.active = g.user.redDot.exchangeTask === 1;
  }

  private loadGoods(): void {
    loadContent(this.parts.miniLoading, (show) =>
      exchangeList.send(
        { packageName: g.func.getPackage() },
        show((reply) => this.showGoods(reply)),
      ),
    );
  }

  private loadWinners(): void {
    latestExchanges.send(
      { packageName: g.func.getPackage() },
      whileHere(this, {
        done: ({ exchangeRecord }) =>
          this.parts.winners.show(
            exchangeRecord.map(({ userName, desc }) => escapeMarkup(`${userName}  Tukar  ${desc}`)),
          ),
      }),
    );
  }

  private showGoods({ category, info }: ExchangeList): void {
    this.goods = sortGoods(info, category !== 0);
    for (const [key, grid] of this.grids) grid.show(this.goods.get(key) ?? []);
    g.exchangeNewGuideControl?.onGoodsChange();
    if (this.tabs.size > 0) return;
    const keys = tabKeys(this.goods.keys(), category !== 0);
    for (const key of keys) this.addTab(key);
    // their dot is lit before anybody looks
    this.tasks = this.addPage(this.parts.createTasks());
    this.showTaskDot();
    this.open(keys[0]!);
    this.scheduleOnce(() => this.startGuide(), GUIDE_DELAY);
  }

  private addTab(key: TabKey): void {
    const tab = this.parts.createTab(key, () => this.open(key));
    this.tabs.set(key, tab);
    this.parts.column.addChild(tab.node, this.tabs.size);
  }

  private open(key: TabKey): void {
    if (key === 'task') g.exchangeNewGuideControl?.setGuideEnd();
    for (const [name, tab] of this.tabs) tab.setSelected(name === key);
    if (key !== 'task' && !this.grids.has(key)) this.addGrid(key);
    this.tasks.active = key === 'task';
    for (const [name, grid] of this.grids) grid.node.active = name === key;
  }

  private addGrid(key: TabKey): void {
    const grid = this.parts.createGrid();
    this.grids.set(key, grid);
    this.addPage(grid.node);
    grid.show(this.goods.get(key) ?? []);
  }

  private addPage(page: Node): Node {
    return this.parts.pages.addChild(page);
  }

  private startGuide(): void {
    if (g.user.funcSta['exchangeGuide'] !== 1) return;
    startExchangeGuide({
      overlay: this.parts.guide,
      noviceCell: () => [...this.grids.values()].map(({ noviceCell }) => noviceCell).find(Boolean),
      taskTab: this.tabs.get('task')!.node,
    });
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ExchangeShopView: undefined;
  }
}
