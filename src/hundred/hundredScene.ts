import { Button, type Component, display, Node, type Point } from '../engine';
import { picture, roundButton } from '../kit';
import type { Countdown } from '../table/Countdown';
import { tableDealer } from '../table/dealer/dealerView';
import { TableDealer } from '../table/dealer/TableDealer';
import { flashFadaButton } from '../table/flashFadaButton';
import { type MenuEntry, menuEntries } from '../table/panels/RoomMenu';
import { bonusRibbon, openQuickPay } from '../table/quickPay';
import { roomCanvas } from '../table/roomCanvas';
import type { DealerMagicPanel } from '../table/talk/DealerMagicPanel';
import { ChipLayer } from './chips/ChipLayer';
import { hundredAlarm } from './HundredAlarm';
import { hundredBetPanel } from './HundredBetPanel';
import type { HundredDescription } from './HundredDescription';
import { hundredPot } from './HundredPot';
import type { HundredRegion } from './HundredRegion';
import { HundredTable } from './HundredTable';
import { aboveBottom, belowTop, fitToDisplay } from './hundredLayout';
import { hundredNotSeatPanel } from './panels/HundredNotSeatPanel';
import { type HistoryRow, hundredTrendPanel } from './panels/HundredTrendPanel';
import { hundredCrowd } from './people/HundredCrowd';
import { hundredOwnSeat } from './people/HundredOwnSeat';
import { HundredPeople } from './people/HundredPeople';
import { hundredSeat } from './people/HundredSeat';
import type { Reveal } from './Reveal';

/** What one game has that the other hasn't. Points count from the middle of the table. */
export interface HundredGame {
  description: HundredDescription;
  name: 'hundred' | 'dice';
  dealer: string;
  /** Things to throw at the dealer, clear of the fields and of the own chips. */
  magicPanel: DealerMagicPanel;
  /** What the menu calls the rules. */
  rulesLabel: string;
  seats: readonly Point[];
  seatScale: number;
  crowd: Point;
  alarm: Point;
  betClock: Countdown;
  /** It goes so many seconds before the end of the bets. */
  clockLeaves: number;
  potX: number;
  /** The middle of the own chips. */
  barX: number;
  /** Of the limited offer, on the display. */
  offer: Point;
  chipScale: number;
  /** Lies on the felt, under the chips. */
  felt: readonly (Node | Component)[];
  regions(chips: ChipLayer): readonly HundredRegion[];
  reveal: Reveal;
  /** One line of the list of past results. */
  historyRow(result: HistoryRow): Node;
}

const BAR_HEIGHT = 46;
const OWN_X = -360;
const POT_DISTANCE = 42;
const TOP_BUTTON = { x: 44, y: 38 };

/** The scene of a table for a hundred: the felt with its regions, the people around it, and the own chips below. */
export function hundredScene(game: HundredGame): Node {
  const { description, name, reveal } = game;
  const canvas = roomCanvas(`scene/room-${name}`);
  const { layers, panels } = canvas;

  const chips = new ChipLayer(game.chipScale);
  const regions = game.regions(chips);
  const barY = aboveBottom(BAR_HEIGHT);
  const own = hundredOwnSeat({ x: OWN_X, y: barY });
  const crowd = hundredCrowd(game.crowd);
  const seats = game.seats.map((point, place) => hundredSeat(place, point, game.seatScale));
  const panel = hundredBetPanel({ x: game.barX, y: barY });
  const alarm = hundredAlarm(game.alarm, game.betClock, game.clockLeaves);
  const pot = hundredPot({ x: game.potX, y: belowTop(POT_DISTANCE) }, chips);
  const lookers = hundredNotSeatPanel(() => table.updateNotSeatListData());
  const trend = hundredTrendPanel(game.historyRow, () => table.updateTrendData());
  const people = new HundredPeople(seats, own, crowd);
  const table = new HundredTable(description, {
    ...canvas,
    people,
    chips,
    regions,
    reveal,
    panel,
    alarm,
    pot,
    lookers,
    trend,
  });
  for (const region of regions) region.node.component(Button).onClick(() => table.round.bet(region));

  // what she is tapped for shrinks with the table
  const aroundDealer = { ...canvas, layers: { ...layers, operate: layers.card } };
  const dealer = tableDealer(table, aroundDealer, game.dealer, game.magicPanel);
  table.round.announce = () => dealer.component(TableDealer).knock();
  const felt = new Node({
    name: 'table_node',
    children: [
      dealer,
      picture(`scene/table-${name}`, { name: 'table' }),
      ...game.felt,
      ...regions,
      alarm,
      ...seats.map(({ award }) => award),
    ],
  });
  const chipNode = new Node({ name: 'bet_chip_node', components: [chips] });
  const trendButton = roundButton({
    name: 'room_trend_btn',
    icon: 'icon/history',
    iconSize: 44,
    x: display.width / 2 - TOP_BUTTON.x,
    y: display.height / 2 - TOP_BUTTON.y,
  });
  trendButton.onClick(() => panels.show(trend, trendButton.node, false));
  crowd.onClick(() => panels.show(lookers, undefined, false));
  layers.bg.addChildren([felt]);
  layers.seat.addChildren(seats);
  layers.card.addChildren([own, panel, quickPayButton(own.node), crowd, pot]);
  const offer = flashFadaButton(table, game.offer);
  layers.operate.addChildren([trendButton, offer]);
  layers.anim.addChild(chipNode, -2);
  layers.anim.addChild(reveal.node, -1);
  layers.menu.addChildren([lookers, trend]);
  fitToDisplay([felt, layers.seat, layers.card, layers.anim]);

  const { lobby, settings, help } = menuEntries;
  const rules = (room: HundredTable): MenuEntry => ({ ...help(room), label: game.rulesLabel });
  return canvas.build(table, [lobby, settings, rules]);
}

/** Beside the own chips. */
function quickPayButton({ x, y }: Point): Node {
  const plus = picture('icon/plus', { width: 48, height: 48 });
  return picture('kit/round-green', {
    name: 'quick_pay_btn',
    x: x + 96,
    y: y - 10,
    width: 36,
    height: 36,
    components: [new Button({ click: openQuickPay })],
    children: [plus, ...bonusRibbon({ x: 0, y: 26 })],
  }).node;
}
