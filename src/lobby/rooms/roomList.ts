import { Button, display, Label, Node, Skeleton, Sprite } from '../../engine';
import { button, COLOR, goldTitle, picture, pill, ribbon, roundButton, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { ROOMS_SHOWN } from './roomRules';
import { TableList } from './TableList';
import { TableListEnterItem } from './TableListEnterItem';
import { TableListTab, type TabType } from './TableListTab';

const TAB_PITCH = 82;
const ROOM_PITCH = 260;

/** The room list as the lobby holds it, hidden. */
export function roomList(): TableList {
  const cover = picture('rooms/shade', { name: 'cover', width: display.width, height: display.height }).node;
  const ornaments = [1, -1].map((scaleX) => picture('kit/title-left', { name: 'ornament', scaleX }).node) as [
    Node,
    Node,
  ];
  const listTitle = goldTitle('', { name: 'title', size: 37, node: { children: ornaments } });
  const returnButton = roundButton({
    name: 'base_list_return_btn',
    icon: 'icon/back',
    y: 7,
    click: () => list.onReturnClick(),
  });
  const search = button({
    name: 'search_btn',
    label: 'Cari Meja',
    tone: 'blue',
    size: 'small',
    width: 150,
    y: 7,
    click: () => list.onSearchClick(),
  });
  const chips = pill({ name: 'chips', width: 136, height: 32, size: 21, icon: 'texture/lobby/lobby_chips_icon', y: 7 });
  const topRow = new Node({
    name: 'top_row',
    children: [picture('rooms/top', { name: 'top_bg', width: display.width, height: 86 }), returnButton, chips, search],
  });
  const tabs = [tab('normal', 'Biasa', -70), tab('double', 'Ganda', -70 - TAB_PITCH)];
  const tabList = new Node({ name: 'tab_list', children: tabs });
  const rooms = Array.from({ length: ROOMS_SHOWN }, (_, i) => roomButton(i));
  const roomArea = new Node({ name: 'room_area', children: rooms });
  const miniLoading = spinner({ name: 'mini_loading', y: -30 });
  const list: TableList = new TableList({
    cover,
    title: listTitle,
    ornaments,
    topRow,
    returnButton: returnButton.node,
    searchButton: search.node,
    chips,
    chipsLabel: chips.get('label').component(Label),
    tabList,
    tabs,
    roomArea,
    rooms,
    miniLoading,
  });
  new Node({
    name: 'table_list_node',
    active: false,
    components: [list],
    children: [cover, roomArea, tabList, topRow, listTitle, miniLoading],
  });
  return list;
}

function tab(type: TabType, label: string, y: number): TableListTab {
  const control = new TableListTab(type);
  picture('rooms/tab', {
    name: `tab_${type}`,
    y,
    components: [control],
    children: [
      new Node({
        name: 'anim_node',
        active: false,
        components: [new Skeleton('spine/TableListTabAnim/TableListTabAnim')],
      }),
      title(label, { size: 25, color: COLOR.tabOff, y: 2 }),
    ],
  });
  return control;
}

function roomButton(index: number): TableListEnterItem {
  const blindLabel = goldTitle('', {
    name: 'blindLabel',
    size: 46,
    y: -48,
    maxWidth: 200,
    outline: COLOR.outline,
    outlineWidth: 7,
  });
  const minBuyin = text('', {
    name: 'minBuyin',
    size: 17,
    x: -102,
    y: -92,
    color: COLOR.light,
    align: 'left',
  });
  const atLine = text('', { name: 'AtLine', size: 17, x: 102, y: -92, color: COLOR.light, align: 'right' });
  const gameIcon = new Sprite();
  const playersIcon = picture('rooms/players', { y: -91 }).node;
  const details = new Node({
    name: 'details',
    children: [new Node({ name: 'cur_game_icon', x: -92, y: 70, scale: 0.88, components: [gameIcon] }), playersIcon],
  });
  const board = new Sprite();
  const animNode = new Node({
    name: 'anim_node',
    active: false,
    components: [new Skeleton('spine/TableListEnterItemAnim/TableListEnterItemAnim')],
  });
  const mark = ribbon('Cocok untuk Anda', { name: 'ribbon', y: 112, width: 172, size: 19, active: false });
  const item = new TableListEnterItem({
    board,
    blindLabel,
    minBuyin,
    atLine,
    playersIcon,
    details,
    gameIcon,
    animNode,
    ribbon: mark,
  });
  const boardNode = new Node({ name: 'board', components: [board] });
  new Node({
    name: `room_btn${index}`,
    x: ROOM_PITCH * (index % 3) - ROOM_PITCH,
    width: 236,
    height: 236,
    components: [item, new Button({ pressScale: 0.95, click: () => item.chipsBtnCallback() })],
    children: [animNode, boardNode, details, blindLabel, minBuyin, atLine, mark],
  });
  return item;
}
