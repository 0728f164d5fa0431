import { g } from '../core/context';
import { Button, display, type Label, Node, Shape, Skeleton } from '../engine';
import { button, COLOR, picture, pill, progressBar, text, title } from '../kit';
import type { MenuEntry } from './panels/RoomMenu';
import { bonusRibbon, openQuickPay } from './quickPay';
import { roomCanvas } from './roomCanvas';
import { SearchLight } from './SearchLight';
import { TableClock } from './TableClock';
import type { TableParts } from './TableDescription';
import type { TableScene } from './TableScene';
import { treasureBox } from './treasureBox/TreasureBox';
import { treasureBoxPanel } from './treasureBox/treasureBoxPanelView';
import { WaitingLabel } from './WaitingLabel';

const BELOW_SEATS = -1;
const FACT_WIDTH = 112;

export interface CanvasOptions {
  /** Path of the room behind everything. */
  background: string;
  /** Which words stand on the pills at the top. */
  facts: readonly Label[];
  /** Under one another where a seat needs the room beside them. */
  stacksFacts?: boolean;
  /** For a first fact with many words, whose pill grows towards the menu. */
  firstFactWidth?: number;
  /** How high the chest stands above the lower edge, where a game needs the corner. */
  chestY?: number;
  /** The middle of a row where nothing lies while the server plays for him: the way back into the game. */
  trustY: number;
}

export interface TableCanvas extends TableParts {
  /** Puts the game's own component on the canvas and gives it the menu. */
  build<Table extends TableScene>(table: Table, menu: readonly ((table: Table) => MenuEntry)[]): Node;
}

/** The layers of a table and everything that tables have on them whose players take chairs. */
export function tableCanvas(options: CanvasOptions): TableCanvas {
  const { background, chestY, trustY } = options;
  const room = roomCanvas(background);
  const { layers, panels } = room;

  const ownChips = title('', { name: 'user_label', size: 20, color: COLOR.pill });
  const buyButton = new Button();
  layers.bg.addChildren([...factPills(options), purse(ownChips, buyButton), clockNode()]);

  const rewards = treasureBoxPanel();
  let mayOpen = () => true;
  const chest = treasureBox({ y: chestY, open: () => mayOpen() && panels.show(rewards, chest.node, false) });
  layers.operate.addChildren([chest]);

  const searchLight = new SearchLight();
  const waitingLabel = new WaitingLabel();
  const waitingText = text('', { size: 24, color: COLOR.light, outline: COLOR.outline, align: 'left' });
  const beam = picture('light/beam', { name: 'search_light', anchorY: 1, components: [searchLight], active: false });
  layers.seat.addChild(beam.node, BELOW_SEATS);
  layers.anim.addChildren([new Node({ name: 'await_start', y: -100, children: [waitingText] })]);
  waitingText.node.name = 'await_start_label';
  waitingText.node.addComponent(waitingLabel);

  layers.menu.addChildren([rewards]);

  const trustButton = button({
    name: 'trust_btn',
    label: g.lang.getContent('table.cancelTrust'),
    tone: 'amber',
    width: 260,
    y: trustY,
  });
  const trustCover = blocker(trustButton.node);
  layers.top.addChild(trustCover, -1);

  return {
    ...room,
    searchLight,
    waitingLabel,
    trustCover,
    ownChips,
    build: (table, entries) => {
      trustButton.onClick(() => table.onTrustBtnClick());
      buyButton.onClick(openQuickPay);
      mayOpen = () => table.mayOpenChest();
      return room.build(table, entries);
    },
  };
}

function factPills({ facts, stacksFacts, firstFactWidth = FACT_WIDTH }: CanvasOptions): Node[] {
  const left = -display.width / 2;
  const top = display.height / 2;
  return facts.map((label, i) => {
    if (stacksFacts) return pill({ width: 166, height: 26, label, x: left + 173, y: top - 22 - 33 * i });
    const width = i === 0 ? firstFactWidth : FACT_WIDTH;
    const right = left + 246 + (FACT_WIDTH + 4) * i;
    return pill({ width, label, x: right - width / 2, y: top - 32 });
  });
}

/** The own chips, and the way to more. */
function purse(ownChips: Label, buyButton: Button): Node {
  ownChips.node.x = 10;
  const bag = pill({
    name: 'quick_pay_node',
    width: 152,
    height: 32,
    label: ownChips,
    x: display.width / 2 - 214,
    y: display.height / 2 - 32,
  });
  const coin = new Skeleton('spine/RoomQuickPayIcon/RoomQuickPayIcon', { clip: 'play' });
  bag.addChild(new Node({ name: 'quick_pay_anim', x: -60, components: [coin] }));
  bag.addChildren(bonusRibbon({ x: 24, y: -22 }));
  const plus = picture('kit/round-green', { name: 'plus', x: 76, width: 36, height: 36 });
  plus.node.addChild(picture('icon/plus', { width: 48, height: 48 }).node);
  bag.addChild(plus.node);
  bag.setSize(190, 56);
  bag.addComponent(buyButton);
  return bag;
}

function clockNode(): Node {
  const time = text('', { name: 'date_label', size: 17, color: COLOR.light, x: 12 });
  const network = picture('table/network-3', { name: 'network', x: -26 });
  const battery = progressBar({ name: 'powrProgressBar', width: 64, height: 12, dark: true, progress: 1, y: -20 });
  return new Node({
    name: 'common_info_node',
    x: display.width / 2 - 58,
    y: display.height / 2 - 32,
    components: [new TableClock({ time, network, battery })],
    children: [time, network, battery],
  });
}

/** Takes every touch but those on its own button. */
function blocker(only: Node): Node {
  const { width, height } = display;
  const shade = new Shape({ kind: 'rect', width, height, fill: { color: COLOR.night, alpha: 0.35 } });
  const node = new Node({ name: 'trust_bg', width, height, components: [shade], children: [only] });
  node.on('start', (event) => event.stop(), shade);
  return node;
}
