import { Component, Mask, Node, type NodeOptions, type Prefab, ScrollView } from '../../engine';
import { GiftItem, type GiftItemSetting, type GoodsEntry } from './GiftItem';

export interface GridLayout {
  columns: number;
  /** From one tile to the next. */
  pitchX: number;
  pitchY: number;
  /** Height of the content for each row. */
  rowHeight: number;
  firstX: number;
}

export type GoodsTile = [entry: GoodsEntry, setting: GiftItemSetting];

const FIRST_Y = -100;

/** Tiles of goods in rows, to be scrolled. */
export class GoodsGrid extends Component {
  items: GiftItem[] = [];

  constructor(
    private readonly content: Node,
    private readonly tile: Prefab,
    private readonly layout: GridLayout,
  ) {
    super();
  }

  show(goods: readonly GoodsTile[]): void {
    const { columns, pitchX, pitchY, rowHeight, firstX } = this.layout;
    this.content.removeAllChildren();
    this.content.height = rowHeight * Math.ceil(goods.length / columns);
    this.items = goods.map(([entry, setting], i) => {
      const node = this.tile.create();
      node.setPosition((i % columns) * pitchX + firstX, FIRST_Y - pitchY * Math.floor(i / columns));
      this.content.addChild(node);
      const item = node.component(GiftItem);
      item.setData(entry, setting);
      return item;
    });
  }

  scrollToStart(): void {
    this.node.component(ScrollView).scrollToStart();
  }
}

export function goodsGrid(tile: Prefab, layout: GridLayout, place: NodeOptions): GoodsGrid {
  const content = new Node({ name: 'content', width: place.width, anchorY: 1 });
  const grid = new GoodsGrid(content, tile, layout);
  new Node({
    name: 'giftScrollView',
    ...place,
    components: [grid, new ScrollView({ content }), new Mask(14)],
    children: [content],
  });
  return grid;
}
