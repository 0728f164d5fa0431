import {
  Button,
  Component,
  Mask,
  Node,
  type NodeOptions,
  progress,
  rotateTo,
  ScrollView,
  Shape,
  type Sprite,
} from '../../engine';
import { CHEVRON, FRAME_ROOM, picture } from '../../kit';
import { choiceItem, ITEM_HEIGHT } from './choiceItem';

const UNFOLDING = 0.12;
const TURN = 0.3;
/** Rows that have room on a display. Half a one tells that there are more to scroll to. */
const MOST = 7.5;
/** Folded it lies in the form, open above it. */
const BOX = 'kit/well';
const LIST = 'kit/row';

export interface ChoiceLook {
  label: string;
  /** Path of a picture, and of one on the content server that takes its place. */
  icon?: string;
  mark?: string;
}

/** A list that folds down to what was chosen; that always comes first. It falls, or climbs where the display ends. */
export class FoldingChoice<T> extends Component {
  private options: readonly T[] = [];
  private rows: readonly Node[] = [];
  private isOpen = false;
  private way: 1 | -1 = -1;

  constructor(
    private readonly parts: { back: Sprite; list: ScrollView; arrow: Node; arrowButton: Node },
    private readonly look: (option: T) => ChoiceLook,
  ) {
    super();
  }

  get chosen(): T | undefined {
    return this.options[0];
  }

  show(options: readonly T[], chosen: T = options[0]!): void {
    this.options = [chosen, ...options.filter((one) => one !== chosen)];
    this.parts.arrowButton.active = options.length > 1;
    this.parts.arrow.active = options.length > 1;
    this.build();
  }

  toggle(): void {
    if (this.options.length < 2) return;
    const { arrow } = this.parts;
    const back = this.parts.back.node;
    if (!this.isOpen) {
      this.way = this.fitsBelow ? -1 : 1;
      this.build();
    }
    this.isOpen = !this.isOpen;
    this.parts.back.setPicture(this.isOpen ? LIST : BOX);
    back.stopAllActions();
    arrow.stopAllActions();
    const closed = ITEM_HEIGHT + 2 * FRAME_ROOM;
    const from = back.height;
    const to = closed + (this.isOpen ? (this.mostShown - 1) * ITEM_HEIGHT : 0);
    const fold = progress(UNFOLDING, (part) => {
      back.height = from + (to - from) * part;
      back.y = ((back.height - closed) / 2) * this.way;
    });
    back.run(fold);
    arrow.run(rotateTo(TURN, this.isOpen ? 180 : 0));
    this.showRows();
  }

  close(): void {
    if (this.isOpen) this.toggle();
  }

  private get mostShown(): number {
    return Math.min(MOST, this.options.length);
  }

  private get fitsBelow(): boolean {
    return this.node.toWorld({ x: 0, y: 0 }).y > (this.mostShown - 0.5) * ITEM_HEIGHT + FRAME_ROOM;
  }

  private choose(option: T): void {
    this.show(this.options, option);
    this.toggle();
  }

  private build(): void {
    const { width } = this.node;
    const { content } = this.parts.list;
    content.removeAllChildren();
    this.rows = this.options.map((option, i) =>
      choiceItem({ ...this.look(option), isChosen: i === 0, width, click: () => this.choose(option) }),
    );
    content.addChildren(this.rows);
    this.showRows();
  }

  private showRows(): void {
    const { list } = this.parts;
    const { node, content } = list;
    const count = this.isOpen ? this.rows.length : 1;
    node.height = (this.isOpen ? this.mostShown : 1) * ITEM_HEIGHT;
    node.y = ((node.height - ITEM_HEIGHT) / 2) * this.way;
    content.height = count * ITEM_HEIGHT;
    for (const [i, row] of this.rows.entries()) {
      row.active = i < count;
      row.y = -((this.way < 0 ? i : count - 1 - i) + 0.5) * ITEM_HEIGHT;
    }
    if (this.way < 0) list.scrollToStart();
    else list.scrollToEnd();
  }
}

interface FoldingChoiceOptions<T> extends NodeOptions {
  width: number;
  look: (option: T) => ChoiceLook;
}

export function foldingChoice<T>({ width, look, ...place }: FoldingChoiceOptions<T>): FoldingChoice<T> {
  const end = width / 2 - 26;
  const back = picture(BOX, { width: width + 2 * FRAME_ROOM, height: ITEM_HEIGHT + 2 * FRAME_ROOM });
  const content = new Node({ name: 'rows', anchorY: 1 });
  const list = new ScrollView({ content });
  const view = new Node({ name: 'list', width, components: [list, new Mask()], children: [content] });
  const arrow = new Node({ name: 'arrow', x: end, components: [new Shape(CHEVRON)] });
  const click = () => choice.toggle();
  const arrowButton = new Node({
    ...{ name: 'arrow_btn', x: end, width: 52, height: ITEM_HEIGHT },
    components: [new Button({ click, pressScale: 1 })],
  });
  const choice = new FoldingChoice({ back, list, arrow, arrowButton }, look);
  new Node({
    ...{ name: 'choice', width, height: ITEM_HEIGHT, z: 1 },
    ...place,
    components: [choice],
    children: [back, view, arrow, arrowButton],
  });
  return choice;
}
