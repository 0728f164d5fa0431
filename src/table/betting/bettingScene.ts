import { type Children, display, type Label, Node } from '../../engine';
import { COLOR, picture, type SlidePanel, title } from '../../kit';
import { bankerIcon } from '../BankerIcon';
import { tableDealer } from '../dealer/dealerView';
import { type MenuEntry, menuEntries } from '../panels/RoomMenu';
import { sideButtons } from '../panels/SideButtons';
import { openProfile } from '../profile/openProfile';
import { type CanvasOptions, tableCanvas } from '../tableCanvas';
import type { BettingParts } from './BettingHand';
import { BettingPots } from './BettingPots';
import { type BettingSeat, bettingSeat } from './BettingSeat';
import type { BettingSpot } from './BettingSpot';
import type { BettingTable } from './BettingTable';
import { TABLE_WIDTH } from './bettingLayout';
import { type ChipPot, chipPot } from './ChipPot';
import type { BettingActions } from './ControlPanel';
import { controlPanel } from './controlPanelView';
import type { PotPlaces } from './potPlaces';

export interface BettingGame<Spot extends BettingSpot, Table extends BettingTable> {
  /** As pictures and skeletons name it. */
  name: 'korrin' | 'orvel';
  dealer: string;
  bets: BettingActions;
  /** Names and examples of the hands, and their icon in the menu. */
  help: SlidePanel;
  helpIcon: string;
  /** The menu also leads to the rules. */
  hasRules?: boolean;
  totalPotY: number;
  trustY: CanvasOptions['trustY'];
  /** How high the limited offer stands above the lower edge. */
  offerY?: number;
  potPlaces: PotPlaces;
  spot(seat: BettingSeat, bets: ChipPot): Spot;
  table(parts: BettingParts<Spot>): Table;
  /** Deals; lies with the pots. */
  deal: BettingParts['deal'];
  /** What else the game has on its layers, from below. */
  overSeats?: Children;
  underChips?: Children;
  cards(spots: readonly Spot[]): Children;
  overTable?: Children;
  overAll?: Children;
}

const SEATS = 7;
const BEHIND_PANELS = -1;
/** Above the betting buttons. */
const CHEST_Y = 116;
/** Between what lies on the felt and the own seat with the banker's mark. */
const WAITING_Y = 24;

/** Seven people round a betting table, the dealer behind it. */
export function bettingScene<Spot extends BettingSpot, Table extends BettingTable>(
  game: BettingGame<Spot, Table>,
): Node {
  const { name, help } = game;
  const [tableId, blind] = [fact('table_info'), fact('blind_info')];
  const totalPot = fact('total_pot_value', COLOR.outline);
  const canvas = tableCanvas({
    background: `scene/room-${name}`,
    facts: [tableId, blind],
    stacksFacts: true,
    chestY: CHEST_Y,
    trustY: game.trustY,
  });
  const { layers, panels } = canvas;
  canvas.waitingLabel.node.y = WAITING_Y;
  totalPot.node.y = game.totalPotY;

  const seatOptions = {
    arrivalClips: { sits: `${name}1`, returns: `${name}2` },
    isSelfSeated: () => table.isSelfSeated,
    openProfile,
  };
  const spots = Array.from({ length: SEATS }, (_, seatId) => game.spot(bettingSeat(seatId, seatOptions), chipPot()));
  const pots = new BettingPots(spots, game.potPlaces);
  const panel = controlPanel(game.bets, {
    acted: () => table.hand.answer(),
    hesitated: () => table.followHand(),
    isStillAsked: () => table.hand.isStillAsked,
  });
  const dealerIcon = bankerIcon();
  const table = game.table({ ...canvas, spots, pots, panel, deal: game.deal, dealerIcon, totalPot, tableId, blind });

  const dealer = tableDealer(table, canvas, game.dealer);
  const felt = new Node({
    name: 'felt',
    children: [dealer, picture(`scene/table-${name}`, { name: 'table' }), totalPot, dealerIcon],
  });
  const chips = [...spots.map(({ bets }) => bets), new Node({ name: 'pot_layer', components: [pots, game.deal] })];
  layers.bg.addChildren([felt]);
  layers.seat.addChildren([...spots.map(({ seat }) => seat), ...(game.overSeats ?? [])]);
  layers.card.addChildren([...(game.underChips ?? []), ...chips, ...game.cards(spots)]);
  layers.anim.addChildren([...spots.map(({ winChips }) => winChips), ...(game.overTable ?? [])]);
  layers.operate.addChildren([sideButtons(table, game.offerY)]);
  layers.menu.addChild(panel.node, BEHIND_PANELS);
  layers.menu.addChildren([help]);
  layers.top.addChildren(game.overAll ?? []);
  shrinkToFit([felt, layers.seat, layers.card, layers.anim]);

  const handTypes = (): MenuEntry => ({
    name: 'room_card_help_btn',
    label: 'Model kartu',
    icon: game.helpIcon,
    click: () => panels.show(help, undefined, false),
  });
  const { lobby, switchTable, standUp, settings, help: rules } = menuEntries;
  const entries = [lobby, switchTable, standUp, settings, ...(game.hasRules ? [rules] : []), handTypes];
  return canvas.build(table, entries);
}

const fact = (name: string, outline?: number): Label => title('', { name, size: 18, color: COLOR.pill, outline });

/** Narrow displays show the table smaller; the room this leaves above is needed more than that below. */
function shrinkToFit(layers: readonly Node[]): void {
  const scale = Math.min(1, display.width / TABLE_WIDTH);
  for (const layer of layers) {
    layer.scale = scale;
    layer.y = (scale - 1) * 120;
  }
}
