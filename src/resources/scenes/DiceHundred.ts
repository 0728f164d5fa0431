import { display, type Node, type Point, type Prefab } from '../../engine';
import { diceHundredEvents } from '../../hundred/dice/DiceHundredBeanEvent';
import { diceReveal } from '../../hundred/dice/DiceReveal';
import { diceHistoryRow } from '../../hundred/dice/diceHistoryRow';
import { diceRegion } from '../../hundred/dice/diceRegion';
import { aboveBottom, belowTop, mirrored, unscaled } from '../../hundred/hundredLayout';
import { hundredScene } from '../../hundred/hundredScene';
import { picture } from '../../kit';
import { diceBoard } from '../../shared/diceBoard';
import { turnDial } from '../../table/TurnDial';
import { dealerMagicPanel } from '../../table/talk/DealerMagicPanel';

const DEALER: Point = { x: 0, y: 266 };
const IN_A_COLUMN = 4;
const FELT_Y = 26;

/** Four places from the buttons above down to the own chips. */
function column(): Point[] {
  const [top, bottom] = [belowTop(124), aboveBottom(156)];
  const step = (top - bottom) / (IN_A_COLUMN - 1);
  return Array.from({ length: IN_A_COLUMN }, (_, i) => ({ x: -505, y: top - i * step }));
}

/** Three dice, and every guess about them a field on the felt. */
function diceHundred(): Node {
  const side = column();
  const otherSide = mirrored(side);
  // the lowest place at the right belongs to those who stand
  const crowd = otherSide.pop()!;
  return hundredScene({
    description: {
      game: 'diceHundred',
      events: diceHundredEvents,
      potFeeEvent: diceHundredEvents.EVT_DICE_BROADCAST_GAME_POT_FEE,
      dealer: DEALER,
      findPoint: { x: -284, y: 0 },
      // beyond the heart
      dealerSpeech: { tip: { x: 105, y: 275 }, side: 'right', grows: 'up', longestLine: 360, highest: belowTop(6) },
      waiting: 'korrin_hundred.waitNewBetStart',
      boardStays: { usually: 8, withJackpot: 14 },
      resultWindow: 'DiceHundredTotalAnim',
    },
    name: 'dice',
    dealer: 'spine/DiceTableDealer/DiceTableDealer',
    magicPanel: dealerMagicPanel({ x: 227, y: display.height / 2 - 49 }, { x: 64, y: 49 }),
    rulesLabel: 'Bantuan',
    seats: [...side, ...otherSide],
    seatScale: unscaled(0.88),
    crowd,
    alarm: { x: -304, y: belowTop(40) },
    betClock: turnDial(),
    // nobody reads a 0 on it
    clockLeaves: 1,
    potX: 277,
    barX: 66,
    // the chairs fill both sides
    offer: { x: display.width / 2 - 116, y: display.height / 2 - 40 },
    chipScale: 0.42,
    felt: [picture('hundred/fields', { y: FELT_Y })],
    regions: (chips) => diceBoard.map((field) => diceRegion(field, chips)),
    reveal: diceReveal({ x: -84, y: 262, scale: 0.26 }),
    historyRow: diceHistoryRow,
  });
}

const scene: Prefab = { create: diceHundred };
export default scene;
