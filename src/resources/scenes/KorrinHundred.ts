import { display, Node, type Point, type Prefab } from '../../engine';
import { belowTop, mirrored } from '../../hundred/hundredLayout';
import { hundredScene } from '../../hundred/hundredScene';
import { betSeconds } from '../../hundred/korrin/BetSeconds';
import { hundredHand } from '../../hundred/korrin/HundredHand';
import { korrinHundredEvents } from '../../hundred/korrin/KorrinHundredBeanEvent';
import { KorrinReveal } from '../../hundred/korrin/KorrinReveal';
import { korrinHistoryRow } from '../../hundred/korrin/korrinHistoryRow';
import { korrinRegion } from '../../hundred/korrin/korrinRegion';
import { frame } from '../../kit';
import { beforeDealer } from '../../table/dealer/TableDealer';
import { dealerMagicPanel } from '../../table/talk/DealerMagicPanel';

const DEALER: Point = { x: 0, y: 252 };
const LEFT_SEATS: readonly Point[] = [
  { x: -445, y: -135 },
  { x: -505, y: 20 },
  { x: -445, y: 170 },
];
const [LOW, MIDDLE, HIGH] = mirrored(LEFT_SEATS);
const COLUMNS = [-300, -100, 100, 300];
const REGION_Y = 63;
const HAND_Y = -76;
const BANKER = { x: -215, y: 222 };

/** Four hands against the banker, and everybody may bet on them. */
function korrinHundred(): Node {
  const hands = [
    ...COLUMNS.map((x) => hundredHand({ point: { x, y: HAND_Y }, pitch: 36, scale: 0.46, values: { x: 0, y: -50 } })),
    hundredHand({ point: BANKER, pitch: 31, scale: 0.4, values: { x: -140, y: 0 } }),
  ];
  const reveal = new KorrinReveal(hands, beforeDealer(DEALER));
  new Node({ name: 'region_cards', components: [reveal], children: hands });
  return hundredScene({
    description: {
      game: 'korrinHundred',
      events: korrinHundredEvents,
      dealer: DEALER,
      dealerSpeech: { tip: { x: -44, y: 270 }, side: 'left', grows: 'up', longestLine: 360, highest: belowTop(6) },
      waiting: 'korrin_hundred.startDesc',
      boardStays: { usually: 1.7, withJackpot: 7.2 },
      resultWindow: 'KorrinHundredTotalAnim',
    },
    name: 'hundred',
    dealer: 'spine/KorrinTableDealer/KorrinTableDealer',
    magicPanel: dealerMagicPanel({ x: 0, y: -116 }),
    rulesLabel: 'Aturan',
    seats: [...LEFT_SEATS, HIGH!, MIDDLE!, LOW!],
    seatScale: 0.94,
    crowd: { x: 526, y: -197 },
    alarm: { x: 0, y: 176 },
    betClock: betSeconds(),
    clockLeaves: 0,
    potX: 242,
    barX: 62,
    offer: { x: 45 - display.width / 2, y: 114 - display.height / 2 },
    chipScale: 0.48,
    felt: [frame('pill', 150, 64, BANKER)],
    regions: (chips) => COLUMNS.map((x, id) => korrinRegion(id, { x, y: REGION_Y }, chips)),
    reveal,
    historyRow: korrinHistoryRow,
  });
}

const scene: Prefab = { create: korrinHundred };
export default scene;
