import type { TextKey } from '../core/lang/textKeys';
import type { Point } from '../engine';
import type { RoomDescription, RoomParts } from '../table/TableDescription';
import type { Speech } from '../table/talk/chatBubble';
import type { ChipLayer } from './chips/ChipLayer';
import type { HundredAlarm } from './HundredAlarm';
import type { HundredBetPanel } from './HundredBetPanel';
import type { HundredPot } from './HundredPot';
import type { HundredRegion } from './HundredRegion';
import type { HundredNotSeatPanel } from './panels/HundredNotSeatPanel';
import type { HundredTrendPanel } from './panels/HundredTrendPanel';
import type { HundredPeople } from './people/HundredPeople';
import type { Reveal } from './Reveal';
import type { HundredEvents } from './records';

export interface HundredDescription extends RoomDescription {
  events: HundredEvents & RoomDescription['events'];
  /** Where fees and jackpot are told apart from the result. */
  potFeeEvent?: 'DiceHundredBeanEvent.EVT_DICE_BROADCAST_GAME_POT_FEE';
  dealer: Point;
  /** Beside what opens a round in the middle. */
  findPoint?: Point;
  /** Where she talks without hiding a field, the countdown or her own hand. */
  dealerSpeech: Speech;
  /** What the table says to who comes between two rounds. */
  waiting: TextKey;
  /** Seconds that the board stays as it is once the result is open, before what each region adds. */
  boardStays: { usually: number; withJackpot: number };
  /** The window that tells what a round has brought. */
  resultWindow: 'KorrinHundredTotalAnim' | 'DiceHundredTotalAnim';
}

export interface HundredParts extends RoomParts {
  people: HundredPeople;
  chips: ChipLayer;
  regions: readonly HundredRegion[];
  reveal: Reveal;
  panel: HundredBetPanel;
  alarm: HundredAlarm;
  pot: HundredPot;
  lookers: HundredNotSeatPanel;
  trend: HundredTrendPanel;
}
