import { g } from '../../core/context';
import { Button, display, type Label, Node, nearestWidth, type Prefab, Skeleton } from '../../engine';
import { korrinArrangeCardCountDown } from '../../games/korrin/KorrinArrangeCardCountDown';
import { KorrinBeanEvent } from '../../games/korrin/KorrinBeanEvent';
import { korrinCardTypeHelpPanel } from '../../games/korrin/KorrinCardTypeHelpPanel';
import { KorrinDeal } from '../../games/korrin/KorrinDeal';
import { KorrinPots } from '../../games/korrin/KorrinPots';
import { korrinSeat } from '../../games/korrin/KorrinSeat';
import { korrinSeatArrangeCardAnim } from '../../games/korrin/KorrinSeatArrangeCardAnim';
import { korrinSeatCard } from '../../games/korrin/KorrinSeatCard';
import { korrinSeatWinChips } from '../../games/korrin/KorrinSeatWinChips';
import { KorrinTable } from '../../games/korrin/KorrinTable';
import { korrinBets } from '../../games/korrin/korrinBets';
import { DEAL_POKER_POS, DEALER_POS, FOLD_POKER_POS, TABLE_WIDTH } from '../../games/korrin/korrinLayout';
import { PlayerSpot } from '../../games/korrin/PlayerSpot';
import { COLOR, picture, roundButton, title } from '../../kit';
import { bankerIcon } from '../../table/BankerIcon';
import { chipPot } from '../../table/betting/ChipPot';
import { controlPanel } from '../../table/betting/controlPanelView';
import { TableDealer } from '../../table/dealer/TableDealer';
import { openProfile } from '../../table/profile/openProfile';
import { type MenuEntry, menuEntries } from '../../table/RoomMenu';
import { sideButtons } from '../../table/SideButtons';
import { tableCanvas } from '../../table/tableCanvas';
import { dealerMagicPanel } from '../../table/talk/DealerMagicPanel';

const SEATS = 7;
const BEHIND_BUTTONS = -1;
/** Above the betting buttons. */
const CHEST_Y = 116;

const fact = (name: string): Label => title('', { name, size: 18, color: COLOR.pill });

/** Seven people round a betting table, the dealer behind it. */
function korrinGame(): Node {
  const [tableId, blind, totalPot] = [fact('table_info'), fact('blind_info'), fact('total_pot_value')];
  totalPot.node.setPosition(0, 76);
  const canvas = tableCanvas({
    background: nearestWidth('scene/room-korrin', display.width),
    facts: [tableId, blind],
    stacksFacts: true,
    chestY: CHEST_Y,
  });
  const { layers, panels } = canvas;
  // above the own seat and the banker's mark
  canvas.waitingLabel.node.y = 64;
  const spots = Array.from({ length: SEATS }, (_, seatId) => playerSpot(seatId));
  const pots = new KorrinPots(spots);
  const deal = new KorrinDeal();
  const countDown = korrinArrangeCardCountDown({
    confirm: () => g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD),
  });
  const panel = controlPanel({ ...korrinBets, acted: () => table.stopTimers() });
  const dealerIcon = bankerIcon();
  const table = new KorrinTable({
    ...canvas,
    spots,
    pots,
    deal,
    countDown,
    panel,
    dealerIcon,
    totalPot,
    tableId,
    blind,
  });

  function playerSpot(seatId: number): PlayerSpot {
    const isSelfSeated = () => table.isSelfSeated;
    const cards = korrinSeatCard({
      dealPoint: DEAL_POKER_POS,
      foldPoint: FOLD_POKER_POS,
      arranged: (arrangement) => g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_SYN_ARRANGE_CARD, arrangement),
    });
    const seat = korrinSeat(seatId, { isSelfSeated, openProfile });
    return new PlayerSpot(seat, cards, chipPot(), korrinSeatArrangeCardAnim(), korrinSeatWinChips());
  }

  const skeleton = new Skeleton('spine/KorrinTableDealer/KorrinTableDealer', { clip: 'eye' });
  const dealer = new TableDealer(table, skeleton);
  const magic = dealerMagicPanel({ x: 0, y: 70 }, g.korrinTableInfo);
  const askDealer = new Button({ click: () => panels.show(magic, undefined, false), pressScale: 1 });
  const felt = new Node({
    name: 'felt',
    children: [
      new Node({ name: 'table_dealer', ...DEALER_POS, components: [skeleton, dealer] }),
      picture('scene/table-korrin', { name: 'table' }),
      totalPot,
      dealerIcon,
    ],
  });
  const heart = roundButton({
    name: 'room_heart_btn',
    icon: 'magic/red-heart',
    x: 88,
    y: DEALER_POS.y + 16,
    click: () => dealer.onHeartClick(),
  });
  heart.node.scale = 0.8;
  layers.bg.addChild(felt);
  for (const { seat } of spots) layers.seat.addChild(seat.node);
  const chips = new Node({ name: 'pot_layer', components: [pots, deal] });
  layers.card.addChild(new Node({ name: 'bets', children: spots.map(({ bets }) => bets) }));
  layers.card.addChild(chips);
  for (const { cards } of spots) layers.card.addChild(cards.node);
  for (const { marker } of spots) layers.card.addChild(marker.node);
  for (const { winChips } of spots) layers.anim.addChild(winChips.node);
  layers.operate.addChild(
    new Node({ name: 'dealer_button', ...DEALER_POS, width: 130, height: 100, components: [askDealer] }),
  );
  layers.operate.addChild(heart.node);
  layers.operate.addChild(sideButtons(table));
  layers.menu.addChild(panel.node, BEHIND_BUTTONS);
  layers.menu.addChild(magic.node);
  const help = korrinCardTypeHelpPanel();
  layers.menu.addChild(help.node);
  layers.top.addChild(countDown.node);
  const scale = Math.min(1, display.width / TABLE_WIDTH);
  for (const node of [felt, layers.seat, layers.card, layers.anim]) {
    node.scale = scale;
    // the room this leaves above is needed more than that below
    node.y = (scale - 1) * 120;
  }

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
