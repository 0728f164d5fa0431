import { bestHand } from '../../../src/protocol/games/orvelHands';
import { type Card, cardDeck } from '../../../src/shared/cards';
import { pick, type Random } from '../../../src/shared/random';
import { type BettingStyle, botBet } from '../botBet';
import type { CardPlayer, OrvelHand } from './OrvelHand';

const STYLE: BettingStyle = { betsFrom: 1.35, raisesFrom: 1.5 };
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
  let wins = 0;
  for (let i = 0; i < TRIES; i++) {
    const seen = new Set([...own, ...middle]);
    const draw = (count: number) => Array.from({ length: count }, () => unseen(seen, random));
    const full = [...middle, ...draw(5 - middle.length)];
    const mine = bestHand([...own, ...full]).strength;
    const best = Math.max(...Array.from({ length: rivals }, () => bestHand([...draw(2), ...full]).strength));
    if (mine > best) wins++;
    else if (mine === best) wins += 0.5;
  }
  return wins / TRIES;
}

function unseen(seen: Set<Card>, random: Random): Card {
  let card = pick(cardDeck, random);
  while (seen.has(card)) card = pick(cardDeck, random);
  seen.add(card);
  return card;
}
