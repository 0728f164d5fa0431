/*
 * Builds the node tree of a five-seat card table and the VindleTable that runs it. One description
 * supplies the layout that the cards, the seats and the table share. The control panel sends its
 * three actions to the table's hand through closures, so they work only after the table is made.
 * When the room guide flag is set, the scene leaves out the facts and opens a lesson on the
 * finished parts. The rules panel gets a menu entry of its own beside the common ones.
 */
import { g } from '../../core/context';
import { Node, type Prefab } from '../../engine';
import { openLesson } from '../../games/vindle/guide/guideView';
import { otherSeatPoker } from '../../games/vindle/OtherSeatPoker';
import { ownSeatPoker } from '../../games/vindle/OwnSeatPoker';
import { VindleCards } from '../../games/vindle/VindleCards';
import { vindleCardTypeHelpPanel } from '../../games/vindle/VindleCardTypeHelpPanel';
import { vindleControlPanel } from '../../games/vindle/VindleControlPanel';
import { VindleEffects } from '../../games/vindle/VindleEffects';
import { vindleLeftCard } from '../../games/vindle/VindleLeftCard';
import { vindleOddsControl } from '../../games/vindle/VindleOddsControl';
import { VindleOutPokers } from '../../games/vindle/VindleOutPokers';
import { vindleSeat } from '../../games/vindle/VindleSeat';
import { VindleTable } from '../../games/vindle/VindleTable';
import { vindleTable } from '../../games/vindle/vindleDescription';
import { COLOR, title } from '../../kit';
import { bankerIcon } from '../../table/BankerIcon';
import { type MenuEntry, menuEntries } from '../../table/panels/RoomMenu';
import { openProfile } from '../../table/profile/openProfile';
import { turnDial } from '../../table/TurnDial';
import { tableCanvas } from '../../table/tableCanvas';

const SEATS = 5;
const ABOVE_CARDS = 999;

/** Five people round a table of cards. */
function vindleGame(): Node {
  // Both titles are made even in the guide, where the canvas does not list them, because the table
  // is still given them.
  const blind = title('', { name: 'blind_info', size: 18, color: COLOR.pill, maxWidth: 94 });
  const tableId = title('', { name: 'table_info', size: 18, color: COLOR.pill, maxWidth: 150 });
  const canvas = tableCanvas({
    background: 'scene/vindle',
    facts: g.isVindleRoomGuide ? [] : [tableId, blind],
    firstFactWidth: 166,
    trustY: -140,
  });
  const { layers } = canvas;
  const description = vindleTable();
  const { layout } = description;

  const effects = new VindleEffects();
  const outPokers = new VindleOutPokers();
  // Array.from calls otherSeatPoker with undefined and the index, 0 to 4, so a parameter added to
  // that function would receive them. There are five of these beside the own hand, one for each
  // seat id.
  const cards = new VindleCards(ownSeatPoker(), Array.from({ length: SEATS }, otherSeatPoker), layout);
  // The odds control takes the anim layer at once, so the canvas has to exist before this.
  const [alarm, dealerIcon, leftCard, odds] = [
    turnDial(),
    bankerIcon(),
    vindleLeftCard(),
    vindleOddsControl(layers.anim),
  ];
  const panel = vindleControlPanel({
    // These three look up "table" at the moment of the press; it is declared further down and
    // cannot be read until then.
    open: () => table.hand.openCards(),
    take: () => table.hand.takeCard(),
    throw: () => table.hand.throwCards(),
  });
  const table = new VindleTable(description, {
    ...canvas,
    ...{ effects, outPokers, cards, alarm, dealerIcon, leftCard, odds, panel, blind, tableId },
  });

  const seatOptions = { isSelfSeated: () => table.isSelfSeated, openProfile };
  for (let seatId = 0; seatId < SEATS; seatId++) {
    // Every seat gets the same layout object as the cards, which keeps both to one set of places.
    const seat = vindleSeat(seatId, layout, seatOptions);
    table.ring.seats.push(seat);
    layers.seat.addChild(seat.node, ABOVE_CARDS);
  }
  layers.bg.addChildren([leftCard, dealerIcon]);
  // With z -1 the discards rank below the other players' cards, added to the same layer without an
  // order, and below the seats at 999.
  const pile = new Node({ name: 'discard_poker_layer', z: -1, components: [outPokers] });
  layers.seat.addChildren([pile, ...cards.others]);
  layers.card.addChildren([odds, alarm, cards.own, panel]);
  layers.anim.addChild(new Node({ name: 'effects', components: [effects] }));
  // Comes after the panel and the alarm have been put in their layer, since the lesson is given
  // both.
  if (g.isVindleRoomGuide) openLesson(canvas, panel, alarm);

  const rules = vindleCardTypeHelpPanel();
  layers.menu.addChild(rules.node);
  // A function like the other menu entries, so the label is looked up in the language content when
  // the entry is made, not when the scene is loaded.
  const openRules = (): MenuEntry => ({
    name: 'room_card_help_btn',
    label: g.lang.getContent('help.playRule'),
    icon: 'icon/cards',
    // Shows the one panel already hung in the menu layer; a click does not make a new one.
    click: () => canvas.panels.show(rules, undefined, false),
  });
  const { lobby, switchTable, settings } = menuEntries;
  return canvas.build(table, [lobby, switchTable, settings, openRules]);
}

const scene: Prefab = { create: vindleGame };
export default scene;
