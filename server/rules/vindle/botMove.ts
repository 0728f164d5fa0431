import type { Card } from '../../../src/shared/cards';
import type { Random } from '../../../src/shared/random';
import { ranksOf, suggestOf, taemOf } from '../../../src/shared/vindle';
import type { VindleHand } from './VindleHand';

/** What a card in somebody else's hand is worth on average: little is left of the high ones after some rounds. */
const FIRST_GUESS = 6.5;
const LATER_GUESS = 4.2;
const GUESS_FALLS = 0.7;

/** How often a player doesn't see his best throw. */
const ABSENT_MINDED = 0.12;

/** With cards of a single rank left he often waits for another: throwing everything brings most. */
const HOPEFUL = 0.6;

export type VindleChoice = 'open' | 'take' | 'call';

/** Before taking a card. A call always pays: it brings chips and costs a card. */
export function botChoice(hand: VindleHand, random: Random): VindleChoice {
  if (hand.callCards.length > 0) return 'call';
  if (ranksOf(hand.speaker.cards).length === 1 && random() < HOPEFUL) return 'take';
  return taemOf(hand.speaker.cards) <= daringPoints(hand, random) ? 'open' : 'take';
}

/** The points with which he would open: somewhat fewer than he believes the shortest hand to hold. */
function daringPoints({ players, speaker, turns }: VindleHand, random: Random): number {
  const rounds = Math.floor(turns / players.length);
  const guess = Math.max(LATER_GUESS, FIRST_GUESS - GUESS_FALLS * rounds);
  const fewest = Math.min(...players.filter((player) => player !== speaker).map(({ cards }) => cards.length));
  // In the first round hardly anybody opens: the others want a turn before they pay.
  const usual = rounds === 0 ? 0.5 : 0.7 + 0.1 * rounds;
  const caution = usual + 0.25 * random() - 0.03 * players.length;
  return fewest * guess * caution;
}

/** After taking one. */
export function botThrow({ speaker }: VindleHand, random: Random): Card[] {
  const best = suggestOf(speaker.cards);
  const others = ranksOf(speaker.cards).filter((cards) => cards[0] !== best[0]);
  others.sort((a, b) => taemOf(b) - taemOf(a));
  return random() < ABSENT_MINDED ? (others[0] ?? best) : best;
}
