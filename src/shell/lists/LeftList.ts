import { Button, Component, Mask, Node, type NodeOptions, ScrollView } from '../../engine';
import { type CommonLeftItem, type LeftItemRecord, leftItem } from './CommonLeftItem';

const WIDTH = 216;
const PITCH = 72;
const FIRST = 42;
const GLIDE = 0.2;

/** The column of tabs at the left of a window's paper. Taps are answered by whoever shows the pages. */
export class LeftList extends Component {
  private items: CommonLeftItem[] = [];
  private names: readonly string[] = [];
  private chosen?: number;

  constructor(
    private readonly content: Node,
    private readonly clicked: (index: number) => void,
  ) {
    super();
  }

  /** Tabs that stand there already stay as they are, but for their dots. */
  show(records: readonly LeftItemRecord[]): void {
    const names = records.map(({ name }) => name);
    if (String(names) !== String(this.names)) this.build(records);
    this.names = names;
    for (const [i, { redDot }] of records.entries()) this.mark(i, Boolean(redDot));
  }

  private build(records: readonly LeftItemRecord[]): void {
    this.chosen = undefined;
    this.content.removeAllChildren();
    this.content.height = FIRST * 2 + PITCH * Math.max(0, records.length - 1);
    this.items = records.map((record, i) => {
      const item = leftItem();
      item.setData(record, i);
      item.setClickCallback(this.clicked);
      item.resetButton();
      item.node.y = -FIRST - i * PITCH;
      this.content.addChild(item.node);
      return item;
    });
    this.node.component(ScrollView).scrollToStart();
  }

  /** A red dot on a tab, or none. */
  mark(index: number, isMarked: boolean): void {
    this.items[index]?.setRedDot(Number(isMarked));
  }

  /** Marks one as chosen and shows it whole, unless it was before; tells nobody. */
  select(index: number): void {
    for (const [i, item] of this.items.entries()) {
      if (i === index) item.setButtonSelected();
      else item.resetButton();
    }
    if (index === this.chosen) return;
    this.chosen = index;
    const view = this.node.component(ScrollView);
    const middle = FIRST + index * PITCH;
    const [least, most] = [middle + FIRST - this.node.height, middle - FIRST];
    if (view.offset < least || view.offset > most) view.scrollTo(view.offset < least ? least : most, GLIDE);
  }

  /** The same, and until another is chosen it answers no tap. */
  settleOn(index: number): void {
    this.select(index);
    for (const [i, { node }] of this.items.entries()) node.component(Button).interactable = i !== index;
  }
}

export interface LeftListOptions extends Pick<NodeOptions, 'name' | 'y'> {
  /** Of the window that it stands in. */
  windowWidth: number;
  height: number;
  clicked: (index: number) => void;
}

export function leftList({ windowWidth, height, clicked, ...place }: LeftListOptions): LeftList {
  const content = new Node({ name: 'content', width: WIDTH, anchorY: 1 });
  const list = new LeftList(content, clicked);
  new Node({
    name: 'left_list_view',
    x: -windowWidth / 2 + 110,
    width: WIDTH,
    height,
    ...place,
    components: [list, new ScrollView({ content }), new Mask()],
    children: [content],
  });
  return list;
}
