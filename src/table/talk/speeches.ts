import { display, type Point } from '../../engine';
import { type Speech, speechFrom } from './chatBubble';

/** Seats along the table's long sides stand beyond these. */
const LOWER_SIDE = -140;
const UPPER_SIDE = 190;
const FROM_DEALER = { x: 25, y: 20 };
/** Between the dealer and the next player's cards there is room for short lines only. */
const DEALER_LINE = 118;
const ABOVE_WORDS = 6;

/** Those at the ends of the table talk across it, those at its long sides over their heads or below them. */
export function seatSpeech(point: Point, isOwn: boolean): Speech {
  const speech = speechFrom(point, point.y < LOWER_SIDE ? 'over' : point.y > UPPER_SIDE ? 'down' : 'up');
  // his cards lie at his right
  return isOwn && speech.grows === 'over' ? { ...speech, side: 'left' } : speech;
}

export function dealerSpeech({ x, y }: Point): Speech {
  const tip = { x: x - FROM_DEALER.x, y: y - FROM_DEALER.y };
  return { tip, side: 'left', grows: 'up', longestLine: DEALER_LINE, highest: display.height / 2 - ABOVE_WORDS };
}
