import { Button, Component, Label, Node, type NodeOptions, Sprite } from '../engine';
import { redDot } from './controls';
import { COLOR } from './look';
import { picture } from './pictures';
import { title } from './text';

const ON = { picture: 'kit/tab-on', height: 64, y: -5, color: COLOR.tabOn, size: 25 };
const OFF = { picture: 'kit/tab', height: 56, y: 0, color: COLOR.tabOff, size: 23 };

export interface TabsOptions extends Pick<NodeOptions, 'name' | 'x' | 'y' | 'z'> {
  labels: readonly string[];
  /** The room they share, at most 220 for each. */
  width: number;
  active?: number;
  changed?: (index: number) => void;
}

/** A row of tabs that stand on the paper's upper edge; the chosen one joins it. */
export class Tabs extends Component {
  private chosen = 0;

  constructor(
    private readonly tabs: Node[],
    private readonly changed?: (index: number) => void,
  ) {
    super();
  }

  /** Shows a tab as chosen; tells nobody. */
  select(index: number): void {
    this.chosen = index;
    for (const [i, tab] of this.tabs.entries()) this.draw(tab, i === index);
  }

  tap(index: number): void {
    if (index === this.chosen) return;
    this.select(index);
    this.changed?.(index);
  }

  /** How much waits behind a tab; 0 for nothing. */
  count(index: number, waiting: number): void {
    const badge = this.tabs[index]!.get('badge');
    badge.active = waiting > 0;
    badge.get('label').component(Label).text = waiting;
  }

  private draw(tab: Node, isOn: boolean): void {
    const look = isOn ? ON : OFF;
    tab.component(Sprite).setPicture(look.picture);
    tab.height = look.height;
    tab.y = look.y;
    tab.z = isOn ? 1 : 0;
    const label = tab.get('label');
    label.y = look.height / 2 + (isOn ? 3 : 0);
    label.component(Label).change({
      color: look.color,
      size: look.size,
      outline: isOn ? undefined : { color: 0x43103a, width: 3 },
      shadow: undefined,
    });
  }
}

const NARROW = 120;

export function tabs({ labels, width, active = 0, changed, ...place }: TabsOptions): Tabs {
  const each = Math.min(220, width / labels.length);
  const nodes = labels.map((label, i) => {
    const tab = picture(OFF.picture, {
      name: `tab${i}`,
      x: i * (each + 6) + each / 2,
      anchorY: 0,
      width: each + 16,
      height: OFF.height,
      components: [new Button({ click: () => control.tap(i), pressScale: 1 })],
      children: [
        title(label, { maxWidth: each - (each < NARROW ? 12 : 40), node: { y: 0 } }),
        redDot({ name: 'badge', count: 0, x: each / 2 - 16, y: 40, active: false }),
      ],
    });
    return tab.node;
  });
  const control = new Tabs(nodes, changed);
  new Node({ name: 'tabs', ...place, components: [control], children: nodes });
  control.select(active);
  return control;
}
