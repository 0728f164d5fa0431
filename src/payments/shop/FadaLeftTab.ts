import { Button, Component, type Label, type Node, Sprite } from '../../engine';
import { COLOR, picture, ribbon, title } from '../../kit';
import type { Channel } from '../products';
import { channelLook } from './channelLook';

const ON = { picture: 'shop/channel-on', width: 222, height: 122, icon: { x: 6, y: 17 }, label: { x: 6, y: -31 } };
const OFF = { picture: 'shop/channel', width: 202, height: 92, icon: { x: -48, y: 0 }, label: { x: 34, y: -1 } };
/** So much of a tab lies beyond the display's edge. */
const HIDDEN = 20;

/** One way to pay in the shop's column. The chosen one is larger. */
export class FadaLeftTab extends Component {
  private isSelected = false;

  constructor(
    readonly channel: Channel,
    private readonly parts: { icon: Node; label: Label },
    private readonly onSelect: (tab: FadaLeftTab) => void,
  ) {
    super();
  }

  click(): void {
    if (!this.isSelected && !this.channel.discard) this.onSelect(this);
  }

  setSelected(isSelected: boolean): void {
    this.isSelected = isSelected;
    const look = isSelected ? ON : OFF;
    const { icon, label } = this.parts;
    this.node.component(Sprite).setPicture(look.picture);
    this.node.setSize(look.width, look.height);
    this.node.x = look.width / 2 - HIDDEN;
    icon.setPosition(look.icon.x, look.icon.y);
    label.node.setPosition(look.label.x, look.label.y);
    label.color = isSelected ? COLOR.tabOn : COLOR.tabOff;
  }
}

export function fadaLeftTab(channel: Channel, onSelect: (tab: FadaLeftTab) => void): FadaLeftTab {
  const look = channelLook(channel.channel);
  const icon = picture(look.icon, { name: 'icon', width: 58, height: 58 }).node;
  const label = title(look.name, { size: 21, maxWidth: 100 });
  const tab = new FadaLeftTab(channel, { icon, label }, onSelect);
  const more = ribbon(`+${channel.more}%`, {
    tone: 'green',
    x: 62,
    y: 36,
    width: 46,
    size: 16,
    active: channel.more > 0,
  });
  more.rotation = 7;
  picture(OFF.picture, {
    name: `channel_${channel.channel}`,
    opacity: channel.discard ? 120 : 255,
    components: [tab, new Button({ click: () => tab.click(), pressScale: 1 })],
    children: [icon, label, more],
  });
  tab.setSelected(false);
  return tab;
}
