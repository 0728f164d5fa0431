import { Component, Layout, Mask, Node, type NodeOptions, ScrollView } from '../../engine';
import { CHANNEL_GROUPS, type ChannelGroup, isInGroup } from '../channels';
import type { Channel } from '../products';
import { channelLook } from './channelLook';
import { fadaGroupTab } from './FadaGroupTab';
import { type FadaLeftTab, fadaLeftTab } from './FadaLeftTab';

const GROUPS = Object.keys(CHANNEL_GROUPS) as ChannelGroup[];

/** The column of all ways to pay: the phone's own store first, then the others by their kind. */
export class FadaChannels extends Component {
  private readonly tabs = new Map<Channel, FadaLeftTab>();

  constructor(
    private readonly content: Node,
    private readonly chosen: (channel: Channel) => void,
  ) {
    super();
  }

  show(channels: readonly Channel[], store: Channel | undefined): void {
    this.content.removeAllChildren();
    this.tabs.clear();
    if (store) this.content.addChild(this.addTab(store).node);
    for (const group of GROUPS) {
      const tabs = channels.filter(({ channel }) => isInGroup(channel, group)).map((channel) => this.addTab(channel));
      if (tabs.length === 0) continue;
      this.content.addChild(fadaGroupTab(group, tabs));
      for (const { node } of tabs) this.content.addChild(node);
    }
  }

  select(channel: Channel): void {
    for (const [one, tab] of this.tabs) tab.setSelected(one === channel);
    this.chosen(channel);
  }

  private addTab(channel: Channel): FadaLeftTab {
    const tab = fadaLeftTab({
      ...{ name: `channel_${channel.channel}`, ...channelLook(channel.channel), more: channel.more },
      isDiscarded: channel.discard > 0,
      chosen: () => this.select(channel),
    });
    this.tabs.set(channel, tab);
    return tab;
  }
}

export function fadaChannels(place: NodeOptions, chosen: (channel: Channel) => void): FadaChannels {
  const layout = new Layout({ gap: 4, padding: 10 });
  const content = new Node({ name: 'content', anchorX: 0, anchorY: 1, components: [layout] });
  const channels = new FadaChannels(content, chosen);
  new Node({
    name: 'channels',
    anchorX: 0,
    ...place,
    components: [channels, new ScrollView({ content }), new Mask()],
    children: [content],
  });
  return channels;
}
