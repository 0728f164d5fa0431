import { Button, Component, type Label, type Node, Sprite } from '../../engine';
import { COLOR, picture, redDot, ribbon, title } from '../../kit';

export type LeftItemFlag = 'new' | 'hot';

export interface LeftItemRecord {
  name: string;
  flag?: LeftItemFlag;
  /** Something new waits there. */
  redDot?: number;
}

const ON = { picture: 'kit/left-tab-on', color: COLOR.tabOn, outline: undefined };
const OFF = { picture: 'kit/left-tab', color: COLOR.tabOff, outline: { color: 0x43103a, width: 3 } };
const FLAGS = { new: ['Baru', 'green'], hot: ['Hot', 'red'] } as const;
const LABEL_ROOM = 156;
const LABEL_HEIGHT = 46;
const SIZE = 22;
const SMALL_SIZE = 19;

/** A tab in the column at a window's left; the chosen one joins the paper. */
export class CommonLeftItem extends Component {
  private index = 0;
  private clicked?: (index: number) => void;

  constructor(
    private readonly label: Label,
    private readonly dot: Node,
  ) {
    super();
  }

  setData(record: LeftItemRecord, index: number): void {
    this.index = index;
    this.setRedDot(record.redDot ? 1 : 0);
    if (record.flag) this.node.addChild(flagNode(record.flag));
    this.label.change({ text: record.name, size: SIZE, wrapWidth: undefined });
    if (this.label.node.width > LABEL_ROOM) this.label.change({ size: SMALL_SIZE });
    // a longer name takes two lines, broken at an ordinary blank
    if (this.label.node.width > LABEL_ROOM) {
      this.label.change({ wrapWidth: LABEL_ROOM, lineHeight: SMALL_SIZE + 1, blank: undefined });
    }
    this.label.node.scale = Math.min(1, LABEL_HEIGHT / this.label.node.height);
  }

  setClickCallback(clicked: (index: number) => void): void {
    this.clicked = clicked;
  }

  setRedDot(value: number): void {
    this.dot.active = value === 1;
  }

  setButtonSelected(): void {
    this.draw(ON);
  }

  resetButton(): void {
    this.draw(OFF);
  }

  click(): void {
    this.clicked?.(this.index);
  }

  private draw(look: typeof ON | typeof OFF): void {
    this.node.component(Sprite).setPicture(look.picture);
    this.label.change({ color: look.color, outline: look.outline, shadow: undefined });
  }
}

/** A small ribbon over the tab's corner. */
function flagNode(flag: LeftItemFlag): Node {
  const [label, tone] = FLAGS[flag];
  const strip = ribbon(label, { name: 'flag', x: -64, y: 29, tone, width: 56, size: 19 });
  strip.scale = 0.82;
  strip.rotation = -6;
  return strip;
}

export function leftItem(): CommonLeftItem {
  const label = title('', { node: { y: 0 } });
  const dot = redDot({ x: 82, y: 24, active: false });
  const item = new CommonLeftItem(label, dot);
  const button = new Button({ click: () => item.click(), pressScale: 1 });
  picture(OFF.picture, { name: 'left_item', components: [item, button], children: [label, dot] });
  return item;
}
