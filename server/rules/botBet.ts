import type { Random } from '../../src/shared/random';
import type { BettingHand, Bettor, TurnOptions } from './BettingHand';

/** How good a bot's hand is: its chance to win against so many others. */
export interface Outlook {
  chance: number;
  rivals: number;
}

export interface BettingStyle {
  /** From how many fair shares of the wins on a bot stays in for chips, opens the betting, and raises others. */
  callsFrom: number;
  betsFrom: number;
  raisesFrom: number;
  /** How much better than its price a hand must be: a small bet is worth a look, one for all the chips wants more. */
  caution: { small: number; big: number };
}

/** Half of his chips or more hang on his answer. */
export const isBigCall = ({ toCall }: TurnOptions, { chips }: Bettor): boolean => toCall >= chips / 2;

/** What a bot bets on its turn; undefined folds. `boldness` (0 to 1) is its character. */
export function botBet<Player extends Bettor>(
  hand: BettingHand<Player>,
  player: Player,
  { chance, rivals }: Outlook,
  style: BettingStyle,
  boldness: number,
  random: Random,
): number | undefined {
  const options = hand.optionsOf(player);
  const mood = (boldness - 0.5) * 0.16 + (random() - 0.5) * 0.12;
  const felt = chance + mood;
  const shares = felt * (rivals + 1);

  if (wantsToRaise(options, felt, shares, style, boldness, random)) return raiseOf(hand, options, felt, random);
  if (options.canCheck) return 0;
  const price = options.toCall / (hand.total + options.toCall);
  const caution = style.caution[isBigCall(options, player) ? 'big' : 'small'];
  return felt >= price * caution && shares >= style.callsFrom ? options.toCall : undefined;
}

function wantsToRaise(
  { canRaise, canCheck }: TurnOptions,
  chance: number,
  shares: number,
  { betsFrom, raisesFrom }: BettingStyle,
  boldness: number,
  random: Random,
): boolean {
  if (!canRaise) return false;
  if (canCheck) return random() < (shares > betsFrom ? 0.75 : boldness * 0.12);
  return chance > 0.5 && shares > raisesFrom && random() < 0.2 + boldness * 0.3;
}

function raiseOf(hand: BettingHand, { toCall, minBet, maxBet }: TurnOptions, chance: number, random: Random): number {
  const share = 0.25 + random() * 0.5 * Math.max(0.2, chance);
  const wanted = toCall + Math.round((hand.total * share) / hand.blind) * hand.blind;
  return Math.min(Math.max(wanted, minBet), maxBet);
}
