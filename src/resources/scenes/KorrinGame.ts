import { g } from '../../core/context';
import { type Component, display, type Label, Node, nearestWidth, type Prefab } from '../../engine';
import { korrinArrangeCardCountDown } from '../../games/korrin/KorrinArrangeCardCountDown';
import { KorrinBeanEvent } from '../../games/korrin/KorrinBeanEvent';
import { korrinCardTypeHelpPanel } from '../../games/korrin/KorrinCardTypeHelpPanel';
import { KorrinDeal } from '../../games/korrin/KorrinDeal';
import { korrinSeatArrangeCardAnim } from '../../games/korrin/KorrinSeatArrangeCardAnim';
import { korrinSeatCard } from '../../games/korrin/KorrinSeatCard';
import { korrinSeatWinChips } from '../../games/korrin/KorrinSeatWinChips';
import { KorrinTable } from '../../games/korrin/KorrinTable';
import { korrinBets } from '../../games/korrin/korrinBets';
import { PlayerSpot } from '../../games/korrin/PlayerSpot';
import { COLOR, picture, title } from '../../kit';
import { bankerIcon } from '../../table/BankerIcon';
import { BettingPots } from '../../table/betting/BettingPots';
import { bettingSeat } from '../../table/betting/BettingSeat';
import { DEAL_POKER_POS, FOLD_POKER_POS, TABLE_WIDTH } from '../../table/betting/bettingLayout';
import { chipPot } from '../../table/betting/ChipPot';
import { controlPanel } from '../../table/betting/controlPanelView';
import { tableDealer } from '../../table/dealer/dealerView';
import { openProfile } from '../../table/profile/openProfile';
import { type MenuEntry, menuEntries } from '../../table/RoomMenu';
import { sideButtons } from '../../table/SideButtons';
import { tableCanvas } from '../../table/tableCanvas';

const SEATS = 7;
const BEHIND_PANELS = -1;
/** Above the betting buttons. */
const CHEST_Y = 116;
/** Between the felt's name and the banker's mark. */
const WAITING_Y = 30;
const TOTAL_POT_Y = 76;

const fact = (name: string): Label => title('', { name, size: 18, color: COLOR.pill });

function playerSpot(seatId: number, isSelfSeated: () => boolean): PlayerSpot {
  const cards = korrinSeatCard({
    dealPoint: DEAL_POKER_POS,
    foldPoint: FOLD_POKER_POS,
    arranged: (choice) => g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_SYN_ARRANGE_CARD, choice),
  });
  const arrivalClips = { sits: 'korrin1', returns: 'korrin2' };
  const seat = bettingSeat(seatId, { arrivalClips, isSelfSeated, openProfile });
  return new PlayerSpot(seat, cards, chipPot(), korrinSeatArrangeCardAnim(), korrinSeatWinChips());
}

/** Narrow displays show the table smaller; the room this leaves above is needed more than that below. */
function fit(layers: readonly Node[]): void {
  const scale = Math.min(1, display.width / TABLE_WIDTH);
  for (const layer of layers) {
    layer.scale = scale;
    layer.y = (scale - 1) * 120;
  }
}

/** Seven people round a betting table, the dealer behind it. */
function korrinGame(): Node {
  const [tableId, blind, totalPot] = [fact('table_info'), fact('blind_info'), fact('total_pot_value')];
  const canvas = tableCanvas({
    background: nearestWidth('scene/room-korrin', display.width),
    facts: [tableId, blind],
    stacksFacts: true,
    chestY: CHEST_Y,
  });
  const { layers, panels } = canvas;
  canvas.waitingLabel.node.y = WAITING_Y;
  totalPot.node.y = TOTAL_POT_Y;

  const spots = Array.from({ length: SEATS }, (_, seatId) => playerSpot(seatId, () => table.isSelfSeated));
  const pots = new BettingPots(spots);
  const deal = new KorrinDeal();
  const panel = controlPanel({ ...korrinBets, acted: () => table.stopTimers() });
  const dealerIcon = bankerIcon();
  const countDown = korrinArrangeCardCountDown({
    confirm: () => g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD),
  });
  const parts = { ...canvas, spots, pots, deal, countDown, panel, dealerIcon, totalPot, tableId, blind };
  const table = new KorrinTable(parts);

  const dealer = tableDealer(table, canvas, 'spine/KorrinTableDealer/KorrinTableDealer', g.korrinTableInfo);
  const felt = new Node({
    name: 'felt',
    children: [dealer, picture('scene/table-korrin', { name: 'table' }), totalPot, dealerIcon],
  });
  const help = korrinCardTypeHelpPanel();
  const add = (layer: Node, children: readonly (Node | Component)[]) => {
    for (const child of children) layer.addChild(child instanceof Node ? child : child.node);
  };
  add(layers.bg, [felt]);
  add(
    layers.seat,
    spots.map(({ seat }) => seat),
  );
  add(layers.card, [
    ...spots.map(({ bets }) => bets),
    new Node({ name: 'pot_layer', components: [pots, deal] }),
    ...spots.map(({ cards }) => cards),
    ...spots.map(({ marker }) => marker),
  ]);
  add(
    layers.anim,
    spots.map(({ winChips }) => winChips),
  );
  add(layers.operate, [sideButtons(table)]);
  layers.menu.addChild(panel.node, BEHIND_PANELS);
  add(layers.menu, [help]);
  add(layers.top, [countDown]);
  fit([felt, layers.seat, layers.card, layers.anim]);

  const handTypes = (): MenuEntry => ({
    name: 'room_card_help_btn',
    label: 'Model kartu',
    icon: 'icon/tiles',
    click: () => panels.show(help, undefined, false),
  });
  const { lobby, switchTable, standUp, settings } = menuEntries;
  return canvas.build(table, [lobby, switchTable, standUp, settings, handTypes]);
}

const scene: Prefab = { create: korrinGame };
export default scene;
