import { type Random, randomInt } from '../../src/shared/random';
import type { Account } from '../contract';

export interface Score {
  hands: number;
  wins: number;
}

/** How many hands everybody has played and won at each game. Bots have played before they came. */
export class Scores {
  private readonly scores = new Map<string, Score>();

  constructor(private readonly random: Random) {}

  note(account: Account, gameType: string, hasWon: boolean): void {
    const { hands, wins } = this.of(account, gameType);
    this.scores.set(key(account, gameType), { hands: hands + 1, wins: wins + Number(hasWon) });
  }

  of(account: Account, gameType: string): Score {
    const known = this.scores.get(key(account, gameType));
    if (known) return known;
    const score = account.isBot ? this.invent() : { hands: 0, wins: 0 };
    this.scores.set(key(account, gameType), score);
    return score;
  }

  private invent(): Score {
    const hands = randomInt(20, 4000, this.random);
    return { hands, wins: Math.round(hands * (0.18 + 0.2 * this.random())) };
  }
}

const key = ({ uid }: Account, gameType: string): string => `${uid} ${gameType}`;
