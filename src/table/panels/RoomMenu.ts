import { Button, display, Node } from '../../engine';
import { COLOR, picture, SlidePanel, text } from '../../kit';
import type { TableRoom } from '../TableRoom';
import type { TableScene } from '../TableScene';
import { panelLine } from './panelLine';

export interface MenuEntry {
  name: string;
  label: string;
  icon: string;
  click(): void;
}

const ROW = 60;
const WIDTH = 224;
const PICTURE_HEIGHT = 426;

/** The table's menu, hanging from the upper left edge. */
export function roomMenu(entries: readonly MenuEntry[]): SlidePanel {
  const height = entries.length * ROW + 50;
  const background = picture('table/menu', { name: 'menu_bg', y: PICTURE_HEIGHT / 2 - height });
  const rows = entries.map(({ name, label, icon, click }, i) => {
    const words = text(label, { x: -36, size: 22, color: COLOR.light, align: 'left', maxWidth: 146 });
    return new Node({
      name,
      y: -i * ROW - ROW / 2 - 16,
      width: WIDTH,
      height: ROW,
      components: [new Button({ click: () => panel.isOpen && click(), pressScale: 0.96 })],
      children: [picture(icon, { name: 'icon', x: -74, width: 46, height: 46 }), words],
    });
  });
  const lines = entries.slice(1).map((_, i) => panelLine(WIDTH - 36, -(i + 1) * ROW - 16));
  const x = -display.width / 2 + 120;
  const panel = new SlidePanel(
    { x, y: display.height / 2 + height + 10 },
    { x, y: display.height / 2 },
    background.node,
  );
  new Node({ name: 'room_menu', x, active: false, components: [panel], children: [background, ...lines, ...rows] });
  panel.node.y = display.height / 2 + height + 10;
  return panel;
}

/** What the menus of the tables offer. */
export const menuEntries = {
  lobby: (table: TableRoom): MenuEntry => ({
    name: 'btn_return',
    label: 'Lobi',
    icon: 'icon/home',
    click: () => table.onReturnClick(),
  }),
  switchTable: (table: TableScene): MenuEntry => ({
    name: 'btn_switch',
    label: 'Ganti meja',
    icon: 'icon/swap',
    click: () => table.onSwitchTableClick(),
  }),
  standUp: (table: TableScene): MenuEntry => ({
    name: 'btn_stand',
    label: 'Berdiri',
    icon: 'icon/stand',
    click: () => table.onStandUpClick(),
  }),
  help: (table: TableRoom): MenuEntry => ({
    name: 'btn_help',
    label: 'Bantuan',
    icon: 'icon/help',
    click: () => table.openWindow('HelpView'),
  }),
  settings: (table: TableRoom): MenuEntry => ({
    name: 'btn_setting',
    label: 'Pengaturan',
    icon: 'icon/gear',
    click: () => table.openWindow('SettingView'),
  }),
};
