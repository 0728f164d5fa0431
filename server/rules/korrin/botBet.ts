/*
 * Turns an estimated chance to win into a bet: shifted a little by mood, it is weighed first for a
 * raise, then against the price of a call. A free check comes before a fold.
 */
import type { Random } from '../../../src/shared/random';
import type { TurnOptions } from '../BettingHand';
import type { HandPlayer, KorrinHand } from './KorrinHand';
import { winChance } from './winChance';

/** What a bot bets on its turn; undefined folds. `boldness` (0 to 1) is its character. */
export function botBet(hand: KorrinHand, player: HandPlayer, boldness: number, random: Random): number | undefined {
  const options = hand.optionsOf(player);
  const rivals = hand.live.length - 1;
  // At most 0.08 either way comes from character and 0.06 from luck.
  const mood = (boldness - 0.5) * 0.16 + (random() - 0.5) * 0.12;
  const chance = winChance(player.laid.cards, rivals) + mood;
  const fairShare = 1 / (rivals + 1);

  if (wantsToRaise(options, chance, fairShare, boldness, random)) return raiseOf(hand, options, chance, random);
  if (options.canCheck) return 0;
  // With 50 to call and a total of 150 the price is 0.25, so a small call needs a chance of
  // 0.2125.
  const price = options.toCall / (hand.total + options.toCall);
  // A small bet is worth a look; a bet for all the chips wants a real hand.
  const caution = options.toCall >= player.chips / 2 ? 1.25 : 0.85;
  return chance >= price * caution ? options.toCall : undefined;
}

function wantsToRaise(options: TurnOptions, chance: number, fairShare: number, boldness: number, random: Random) {
  if (!options.canRaise) return false;
  if (options.canCheck) return random() < (chance > fairShare * 1.5 ? 0.75 : boldness * 0.12);
  // Two rivals ask for more than 0.67; from three rivals on the floor of 0.5 holds.
  return chance > Math.max(0.5, fairShare * 2) && random() < 0.2 + boldness * 0.3;
}

function raiseOf(hand: KorrinHand, { toCall, minBet, maxBet }: TurnOptions, chance: number, random: Random): number {
  const share = 0.25 + random() * 0.5 * Math.max(0.2, chance);
  // Whole blinds go on top of the call: 0.5 of 130 at blind 10 rounds to 70.
  const wanted = toCall + Math.round((hand.total * share) / hand.blind) * hand.blind;
  return Math.min(Math.max(wanted, minBet), maxBet);
}
