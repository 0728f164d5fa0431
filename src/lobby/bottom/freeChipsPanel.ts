import { Node, Shape } from '../../engine';
import { picture } from '../../kit';
import { barButton } from './bottomBar';
import { freeChipsItems } from './freeChipsItems';
import { LobbyFreeChips } from './LobbyFreeChips';

const HEIGHT = 108;

export function freeChipsPanel(cover: Node): LobbyFreeChips {
  const background = picture('texture/lobby/lobby_free_bg', {
    name: 'lobby_bottom_bg_node',
    width: 480,
    height: HEIGHT,
  }).node;
  const splits = freeChipsItems.map(
    (_, i) => picture('texture/lobby/lobby_bottom_split', { name: `lobby_btn_line${i + 1}`, y: 8 }).node,
  );
  const tip = { fill: 0x43103a, line: { width: 3, color: 0xd99a4a } };
  const pointer = new Node({
    name: 'pointer',
    y: -27,
    components: [new Shape({ kind: 'path', points: [-17, 3, 0, -15, 17, 3], closed: false, ...tip })],
  });
  const panel = new LobbyFreeChips(cover, background, splits, pointer);
  const items = freeChipsItems.map((item) =>
    barButton(item.node, item.icon, item.label, () => panel.onItemClick(item)),
  );
  const node = new Node({
    name: 'lobby_free_chips_node',
    height: HEIGHT,
    components: [panel],
    children: [background, pointer, ...splits, ...items],
  });
  node.on('start', (event) => event.stop());
  return panel;
}
