import { Node } from '../../engine';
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
  const panel = new LobbyFreeChips(cover, background, splits);
  const items = freeChipsItems.map((item) =>
    barButton(item.node, item.icon, item.label, () => panel.onItemClick(item)),
  );
  const node = new Node({
    name: 'lobby_free_chips_node',
    height: HEIGHT,
    components: [panel],
    children: [background, ...splits, ...items],
  });
  node.on('start', (event) => event.stop());
  return panel;
}
