import { Node, Shape } from '../../engine';
import { picture } from '../../kit';
import { barButton } from './bottomBar';
import { freeChipsItems } from './freeChipsItems';
import { LobbyFreeChips } from './LobbyFreeChips';

const HEIGHT = 108;
const RIM = { width: 2.5, color: 0x9c5217 };

export function freeChipsPanel(cover: Node): LobbyFreeChips {
  const background = picture('texture/lobby/lobby_free_bg', {
    name: 'lobby_bottom_bg_node',
    width: 480,
    height: HEIGHT,
  }).node;
  const splits = freeChipsItems.map(
    (_, i) => picture('texture/lobby/lobby_bottom_split', { name: `lobby_btn_line${i + 1}`, y: 8 }).node,
  );
  // opens the panel's rim and goes on with it
  const pointer = new Node({
    name: 'pointer',
    y: -27,
    components: [new Shape({ kind: 'path', points: [-18, 2, 0, -16, 18, 2], fill: 0x43103a })],
    children: [
      new Node({
        components: [new Shape({ kind: 'path', points: [-17, 0, 0, -17, 17, 0], closed: false, line: RIM })],
      }),
    ],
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
