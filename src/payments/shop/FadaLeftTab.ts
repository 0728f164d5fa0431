import { Button, Component, type Label, type Node, Sprite } from '../../engine';
import { COLOR, picture, ribbon, title } from '../../kit';
import { operatorPicture } from '../../shell/pictures/operatorPicture';

const ON = {
  picture: 'shop/channel-on',
  width: 222,
  height: 122,
  icon: { x: 6, y: 17 },
  label: { x: 6, y: -31 },
  bonus: { x: 66, y: 34 },
};
const OFF = {
  picture: 'shop/channel',
  width: 202,
  height: 92,
  icon: { x: -48, y: 0 },
  label: { x: 34, y: -1 },
  bonus: { x: 58, y: 26 },
};
/** The name makes room for the bonus above it. */
const LOWER = 13;
/** So much of a tab lies beyond the display's edge. */
const HIDDEN = 20;

export interface LeftTabOptions {
  name: string;
  label: string;
  /** Path of a picture. */
  icon: string;
  /** One on the content server that takes its place. */
  mark?: string;
  /** Percent on top. */
  more?: number;
  /** There, but out of order. */
  isDiscarded?: boolean;
  chosen: () => void;
  children?: Node[];
}

/** A tab in a shop's column at the display's left edge. The chosen one is larger. */
export class FadaLeftTab extends Component {
  private isSelected = false;

  constructor(
    private readonly parts: { icon: Node; label: Label; bonus: Node },
    private readonly chosen: () => void,
  ) {
    super();
  }

  click(): void {
    if (!this.isSelected) this.chosen();
  }

  setSelected(isSelected: boolean): void {
    this.isSelected = isSelected;
    const look = isSelected ? ON : OFF;
    const { icon, label, bonus } = this.parts;
    this.node.component(Sprite).setPicture(look.picture);
    this.node.setSize(look.width, look.height);
    this.node.x = look.width / 2 - HIDDEN;
    icon.setPosition(look.icon.x, look.icon.y);
    label.node.setPosition(look.label.x, look.label.y - (bonus.active && !isSelected ? LOWER : 0));
    bonus.setPosition(look.bonus.x, look.bonus.y);
    label.color = isSelected ? COLOR.tabOn : COLOR.tabOff;
  }
}

export function fadaLeftTab(options: LeftTabOptions): FadaLeftTab {
  const { name, more = 0, isDiscarded = false, chosen, children = [] } = options;
  const icon = options.mark
    ? operatorPicture(options.mark, options.icon, { width: 66, height: 58 })
    : picture(options.icon, { name: 'icon', width: 58, height: 58 }).node;
  const label = title(options.label, { size: 21, maxWidth: 100 });
  const bonus = ribbon(`+${more}%`, { tone: 'green', width: 42, size: 15, active: more > 0 });
  bonus.rotation = 7;
  const tab = new FadaLeftTab({ icon, label, bonus }, chosen);
  const click = () => tab.click();
  picture(OFF.picture, {
    name,
    opacity: isDiscarded ? 120 : 255,
    components: [tab, new Button({ click, pressScale: 1, interactable: !isDiscarded })],
    children: [icon, label, bonus, ...children],
  });
  tab.setSelected(false);
  return tab;
}
