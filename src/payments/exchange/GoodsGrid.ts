import { Component, Mask, Node, type NodeOptions, ScrollView } from '../../engine';
import { CELL_HEIGHT, type ExchangeShopItem, exchangeShopItem } from './ExchangeShopItem';
import { type ExchangeGoods, GoodsType } from './exchangeRequests';

const COLUMNS = 3;
const CELL_DELAY = 0.02;

/** The goods of one tab, three in a row. */
export class GoodsGrid extends Component {
  private readonly cells: ExchangeShopItem[] = [];
  private goods: readonly ExchangeGoods[] = [];

  constructor(private readonly content: Node) {
    super();
  }

  /** The newcomer's reward, while he can have it. */
  get noviceCell(): Node | undefined {
    const cell = this.cells[this.goods.findIndex(({ type }) => type === GoodsType.NOVICE)];
    return cell?.canBeTaken ? cell.node : undefined;
  }

  /** Cells that are there show the new goods; missing ones come one after the other. */
  show(goods: readonly ExchangeGoods[]): void {
    this.goods = goods;
    this.content.height = CELL_HEIGHT * Math.ceil(goods.length / COLUMNS);
    for (const cell of this.cells.splice(goods.length)) cell.node.destroy();
    for (const [i, cell] of this.cells.entries()) cell.setData(goods[i]!);
    this.unschedule(this.addCell);
    this.schedule(this.addCell, CELL_DELAY, goods.length - this.cells.length, 0);
  }

  private readonly addCell = (): void => {
    const index = this.cells.length;
    const goods = this.goods[index];
    if (!goods) return;
    const pitch = this.content.width / COLUMNS;
    const cell = exchangeShopItem(pitch);
    cell.node.setPosition(((index % COLUMNS) - 1) * pitch, -(Math.floor(index / COLUMNS) + 0.5) * CELL_HEIGHT);
    cell.setData(goods);
    this.cells.push(cell);
    this.content.addChild(cell.node);
  };
}

export function goodsGrid({ width, ...place }: NodeOptions & { width: number }): GoodsGrid {
  const content = new Node({ name: 'content', width, anchorY: 1 });
  const grid = new GoodsGrid(content);
  new Node({
    name: 'goods',
    width,
    ...place,
    components: [grid, new ScrollView({ content }), new Mask()],
    children: [content],
  });
  return grid;
}
