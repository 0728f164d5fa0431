import { type Random, randomInt } from '../../src/shared/random';
import type { Account, PlayedHand } from '../contract';

export interface Score {
  hands: number;
  wins: number;
  /** Most won in one hand, and most ever owned. */
  bestWin: number;
  mostChips: number;
  /** Ludra hands ended with each multiplier. */
  odds: Record<number, number>;
  /** The strongest hand, as the game writes it. */
  bestHand?: { strength: number; text: string };
}

/** What everybody has reached at each game. Bots have played before they came. */
export class Scores {
  private readonly scores = new Map<string, Score>();

  constructor(private readonly random: Random) {}

  note(account: Account, hand: PlayedHand): void {
    const score = this.of(account, hand.gameType);
    score.hands++;
    if (hand.bestHand && hand.bestHand.strength > (score.bestHand?.strength ?? -1)) score.bestHand = hand.bestHand;
    if (!hand.hasWon) return;
    score.wins++;
    score.bestWin = Math.max(score.bestWin, hand.won);
    if (hand.endOdds) score.odds[hand.endOdds] = (score.odds[hand.endOdds] ?? 0) + 1;
  }

  of(account: Account, gameType: string): Score {
    const key = `${account.uid} ${gameType}`;
    const known = this.scores.get(key);
    if (known) {
      // chips also come and go between two hands
      known.mostChips = Math.max(known.mostChips, account.chips);
      return known;
    }
    const score = { hands: 0, wins: 0, bestWin: 0, mostChips: account.chips, odds: {} };
    this.scores.set(key, score);
    if (account.isBot) this.invent(score);
    return score;
  }

  private invent(score: Score): void {
    score.hands = randomInt(20, 4000, this.random);
    score.wins = Math.round(score.hands * (0.18 + 0.2 * this.random()));
    score.bestWin = Math.round(score.mostChips * (0.05 + 0.25 * this.random()));
  }
}
