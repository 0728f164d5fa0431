import type { Random } from '../../../src/shared/random';
import { type BettingStyle, botBet } from '../botBet';
import type { HandPlayer, KorrinHand } from './KorrinHand';
import { winChance } from './winChance';

const STYLE: BettingStyle = { callsFrom: 0, betsFrom: 1.5, raisesFrom: 2, caution: { small: 1.05, big: 1.6 } };

/** What a bot bets on its turn; undefined folds. `boldness` (0 to 1) is its character. */
export function korrinBotBet(
  hand: KorrinHand,
  player: HandPlayer,
  boldness: number,
  random: Random,
): number | undefined {
  const rivals = hand.live.length - 1;
  const chance = winChance(player.laid.cards, rivals);
  return botBet(hand, player, { chance, rivals }, STYLE, boldness, random);
}
