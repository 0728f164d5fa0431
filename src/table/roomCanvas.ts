import { g } from '../core/context';
import { display, Node, Shape } from '../engine';
import { COLOR, picture, roundButton } from '../kit';
import { host } from '../platform/host';
import { messagerInvite } from '../shell/invitations/MessagerInvite';
import { MiniLoading } from '../shell/loading/MiniLoading';
import { Scenery } from '../shell/scenery';
import { type MenuEntry, roomMenu } from './panels/RoomMenu';
import { TablePanels } from './panels/TablePanels';
import type { RoomParts } from './TableDescription';
import type { TableRoom } from './TableRoom';
import { chatPanel } from './talk/chatPanelView';

const GLYPH = 72;
const LAYERS = ['bg', 'seat', 'card', 'operate', 'anim', 'menu', 'top'] as const;

export interface RoomCanvas extends RoomParts {
  /** Puts the game's own component on the canvas and gives it the menu. */
  build<Table extends TableRoom>(table: Table, menu: readonly ((table: Table) => MenuEntry)[]): Node;
}

/** Fills the display behind everything. */
export function roomPicture(background: string): Node {
  return new Node({ name: 'room_bg', components: [new Scenery(background)] });
}

/** The layers of a table's scene with what every one has: the room, the menu, the chat, and a sign for a lost line. */
export function roomCanvas(background: string): RoomCanvas {
  const { width, height } = display;
  const layers = Object.fromEntries(
    LAYERS.map((name, i) => [name, new Node({ name: `${name}_layer`, width, height, z: i })]),
  ) as RoomParts['layers'];

  layers.bg.addChild(roomPicture(background));
  const left = -width / 2 + 42;
  const menuButton = roundButton({
    name: 'room_menu_btn',
    icon: 'icon/menu',
    iconSize: GLYPH,
    x: left,
    y: height / 2 - 38,
  });
  const chatButton = roundButton({
    name: 'room_chat_btn',
    icon: 'icon/talk',
    iconSize: GLYPH,
    tone: 'blue',
    x: left,
    y: -height / 2 + 38,
  });
  layers.operate.addChildren([menuButton, chatButton]);

  const cover = new Shape();
  const panels = new TablePanels(cover);
  const chat = chatPanel();
  chatButton.onClick(() => panels.show(chat, chatButton.node, true));
  layers.menu.addChildren([new Node({ name: 'menu_cover', components: [cover, panels] }), chat]);

  // it turns over felts of any colour, with cards on them
  const ground = new Shape({ kind: 'circle', radius: 46, fill: { color: COLOR.night, alpha: 0.7 } });
  const miniLoading = new Node({
    name: 'mini_loading',
    active: false,
    components: [ground, new MiniLoading()],
    children: [picture('kit/spinner')],
  });
  layers.top.addChild(miniLoading);

  return {
    layers,
    panels,
    chat,
    miniLoading,
    build: (table, entries) => {
      const menu = roomMenu([...entries.map((entry) => entry(table)), ...invitations(table, layers.menu, panels)]);
      layers.menu.addChild(menu.node);
      menuButton.onClick(() => panels.show(menu, menuButton.node, false));
      return new Node({
        name: 'Canvas',
        x: width / 2,
        y: height / 2,
        width,
        height,
        components: [table],
        children: LAYERS.map((name) => layers[name]),
      });
    },
  };
}

/** Only Instant Games players know whom they can invite to their table. */
function invitations(table: TableRoom, layer: Node, panels: TablePanels): MenuEntry[] {
  if (!host.instantGames) return [];
  const friends = messagerInvite();
  layer.addChild(friends.node);
  const click = () => {
    friends.setTid(table.snapshot?.tid);
    panels.show(friends, undefined, true);
  };
  return [{ name: 'btn_invite', label: g.lang.getContent('activityCenter.goToInvite'), icon: 'icon/friends', click }];
}
