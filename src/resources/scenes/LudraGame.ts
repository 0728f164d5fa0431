/*
 * Builds the node tree of a four-seat domino table and the LudraTable that runs it. The parts are
 * made first and handed to the table in one object, then the same instances are hung in the layers
 * of the canvas, so what the table changes is what stands on the screen. The hand cards and the
 * seats reach back to the table through closures, which may run only once the table exists. The
 * finished canvas is built with the menu entries and wrapped with the slot machine on the left.
 */
import { withSlotMachine } from '../../activities/slot/slotMachine';
import { Node, type Prefab, Skeleton } from '../../engine';
import { ChipFlights } from '../../games/ludra/ChipFlights';
import { computeCardMachine } from '../../games/ludra/ComputeCardMachine';
import { DealPile } from '../../games/ludra/DealPile';
import { endBanner } from '../../games/ludra/EndBanner';
import { ludraHandCards } from '../../games/ludra/LudraHandCards';
import { ludraOutCards } from '../../games/ludra/LudraOutCards';
import { ludraSeat } from '../../games/ludra/LudraSeat';
import { LudraTable } from '../../games/ludra/LudraTable';
import { LudraTableUIConfig } from '../../games/ludra/ludraLayout';
import { OpenHands } from '../../games/ludra/OpenHands';
import { COLOR, title } from '../../kit';
import { bankerIcon } from '../../table/BankerIcon';
import { menuEntries } from '../../table/panels/RoomMenu';
import { sideButtons } from '../../table/panels/SideButtons';
import { openProfile } from '../../table/profile/openProfile';
import { turnDial } from '../../table/TurnDial';
import { tableCanvas } from '../../table/tableCanvas';

const SEATS = 4;
const ABOVE_SEATS = 999;
/**
 * One more than ABOVE_SEATS, which the chips get in the same anim layer, so a seat's aboveChain
 * part ranks over flying chips.
 */
const ABOVE_CHIPS = 1000;
const ABOVE_CHAIN = 2;

/** What somebody waits for is written clear of the lower player's clock. */
const BESIDE_CLOCK = 28;

/** Four people round a table of dominoes. */
function ludraGame(): Node {
  const bet = title('', { name: 'label_bet', size: 20, color: COLOR.pill });
  const tableId = title('', { name: 'label_room_id', size: 20, color: COLOR.pill });
  const canvas = tableCanvas({
    background: 'scene/ludra',
    facts: [bet, tableId],
    trustY: -108,
  });
  const { layers } = canvas;
  // The offset goes on the label's parent, so whatever else hangs there moves along; the label
  // must already have a parent here.
  canvas.waitingLabel.node.parent!.x = BESIDE_CLOCK;

  const outCards = ludraOutCards();
  // The closure looks up "table" only when a tile is played. Called before the table below is
  // constructed, it would throw, because a const cannot be read ahead of its initialisation.
  const handCards = ludraHandCards({ outCards, played: (tile, from) => table.hand.playOwnTile(tile, from) });
  const tracker = computeCardMachine();
  const alarm = turnDial();
  const pile = new DealPile();
  const openHands = new OpenHands();
  const chips = new ChipFlights(LudraTableUIConfig().seats);
  const banner = endBanner();
  const startAnim = new Skeleton('spine/LudraStartAnim/LudraStartAnim');
  const dealerIcon = bankerIcon();

  // The canvas is spread first, so a part named below wins over a canvas field of the same name.
  const table = new LudraTable({
    ...canvas,
    bet,
    tableId,
    alarm,
    dealerIcon,
    startAnim,
    pile,
    handCards,
    outCards,
    tracker,
    chips,
    openHands,
    banner,
  });

  layers.bg.addChild(dealerIcon.node);
  const seatOptions = {
    // A function instead of a value: the seats can ask again after the player has sat down or
    // stood up.
    isSelfSeated: () => table.isSelfSeated,
    openProfile,
  };
  for (let seatId = 0; seatId < SEATS; seatId++) {
    const seat = ludraSeat(seatId, seatOptions);
    // Seats are pushed in the order of their ids, 0 to 3, so a change to this loop also changes
    // the order in the ring.
    table.ring.seats.push(seat);
    layers.seat.addChild(seat.node, ABOVE_SEATS);
    layers.anim.addChild(seat.aboveChain, ABOVE_CHIPS);
  }
  layers.card.addChild(outCards.node);
  layers.card.addChild(alarm.node, ABOVE_CHAIN);
  layers.card.addChild(new Node({ name: 'dealCards', z: 2, components: [pile] }));
  layers.card.addChild(new Node({ name: 'openHands', components: [openHands] }));
  layers.card.addChild(handCards.node);
  layers.card.addChild(tracker.node);
  layers.operate.addChild(sideButtons(table));
  // Starts inactive, so nothing of it shows until the node is switched on.
  layers.anim.addChild(new Node({ name: 'start_anim_node', active: false, components: [startAnim] }));
  layers.anim.addChild(new Node({ name: 'chips', components: [chips] }), ABOVE_SEATS);
  layers.anim.addChild(banner.node);

  const { lobby, switchTable, standUp, help, settings } = menuEntries;
  return withSlotMachine(canvas.build(table, [lobby, switchTable, standUp, help, settings]), 'left');
}

const scene: Prefab = { create: ludraGame };
export default scene;
