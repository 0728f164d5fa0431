import { Button, Label, Node, Skeleton } from '../../engine';
import { COLOR, frame, pill, redDot, text } from '../../kit';
import { addFlashTimer } from '../FlashFadaIcon';
import type { Lobby } from '../Lobby';
import { playerBlock } from '../playerBlock';
import { LobbyTop } from './LobbyTop';
import { TimedChest } from './TimedChest';
import { type TopIcon, topIcons } from './topIcons';

const ICON_SIZE = 92;

/** The upper bar as a scene holds it: all icons; the bar itself shows those that are due. */
export function topBar(lobby: () => Lobby): LobbyTop {
  const timer = pill({ name: 'timed_box_count_down', width: 70, height: 22, size: 17, y: -6 });
  const icons = new Map(topIcons.map((icon) => [icon.node, iconNode(icon)]));
  const chestIcon = icons.get('timed_box_node')!;
  chestIcon.addChild(timer);
  const chest = chestIcon.addComponent(
    new TimedChest({
      anim: chestIcon.get('timed_anim').component(Skeleton),
      countDown: timer,
      label: timer.get('label').component(Label),
    }),
  );
  addFlashTimer(icons.get('FlashFadaIcon')!, -10);
  const plate = frame('panel', 190, 66, { name: 'lobby_top_bg' });
  const player = playerBlock({ name: 'lobby_top_userinfo', children: [plate] }, () => lobby().onUserHeadClick());
  const bar = new LobbyTop(player);
  const taps: Record<string, () => void> = {
    timed_box_node: () => chest.onTap(),
    lobby_actcenter_node: () => lobby().onFreeChipsActcenterClick(),
    recharge_rebate: () => bar.onChargeRebateClick(),
  };
  for (const { node, open } of topIcons)
    icons
      .get(node)!
      .component(Button)
      .onClick(() => (taps[node] ?? open)?.());
  new Node({ name: 'lobby_top_node', components: [bar], children: [player, ...icons.values()] });
  return bar;
}

function iconNode({ node, anim, label }: TopIcon): Node {
  return new Node({
    name: node,
    width: ICON_SIZE,
    height: ICON_SIZE,
    components: [new Button()],
    children: [
      new Node({ name: anim, y: 12, components: [new Skeleton()] }),
      text(label, { y: -28, size: 17, color: COLOR.light, outline: COLOR.outline, outlineWidth: 4 }),
      redDot({ x: 25, y: 40, active: false }),
    ],
  });
}
