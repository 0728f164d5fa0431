import { type Card, cardDeck } from '../../../src/shared/cards';
import { type Random, randomInt } from '../../../src/shared/random';
import { type BettingStyle, botBet } from '../botBet';
import { bestHand } from './bestHand';
import type { CardPlayer, OrvelHand } from './OrvelHand';

const STYLE: BettingStyle = { callsFrom: 1.05, betsFrom: 1.35, raisesFrom: 1.6, caution: { small: 0.85, big: 1.25 } };
/** Most of a full table fold sooner or later: a bot plays against the few who stay. */
const MOST_RIVALS = 2;
const TRIES = 40;

/** What a bot bets on its turn; undefined folds. `boldness` (0 to 1) is its character. */
export function orvelBotBet(hand: OrvelHand, player: CardPlayer, boldness: number, random: Random): number | undefined {
  const rivals = Math.min(hand.live.length - 1, MOST_RIVALS);
  const chance = winChance(player.cards, hand.middle, rivals, random);
  return botBet(hand, player, { chance, rivals }, STYLE, boldness, random);
}

/** Plays the hand to its end a few times with cards that could be. */
export function winChance(own: readonly Card[], middle: readonly Card[], rivals: number, random: Random): number {
  const unseen = cardDeck.filter((card) => !own.includes(card) && !middle.includes(card));
  const missing = 5 - middle.length;
  let wins = 0;
  for (let i = 0; i < TRIES; i++) {
    drawToFront(unseen, missing + 2 * rivals, random);
    const full = [...middle, ...unseen.slice(0, missing)];
    const mine = bestHand([...own, ...full]).strength;
    let best = 0;
    for (let at = missing; at < missing + 2 * rivals; at += 2) {
      best = Math.max(best, bestHand([unseen[at]!, unseen[at + 1]!, ...full]).strength);
    }
    if (mine >= best) wins += mine > best ? 1 : 0.5;
  }
  return wins / TRIES;
}

/** Shuffles no more cards than are needed. */
function drawToFront(cards: Card[], count: number, random: Random): void {
  for (let i = 0; i < count; i++) {
    const other = randomInt(i, cards.length - 1, random);
    [cards[i], cards[other]] = [cards[other]!, cards[i]!];
  }
}
