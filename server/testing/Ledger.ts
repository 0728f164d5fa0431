import { expect } from 'vitest';

interface PaidPot {
  potChips: number;
  winners: readonly { uid: number; winChips: number }[];
}

interface Paid {
  deltaChips: number;
  /** All he owns now. */
  purse: number;
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

/** Follows the chips of every hand at a betting table, and holds it to account when it is over. */
export class Ledger {
  hands = 0;
  mostPots = 0;
  private atStart = 0;
  private players: readonly number[] = [];
  private pots: readonly number[] = [];

  /** `chips` are those of all players, wherever they lie. */
  open(chips: readonly number[], players: readonly number[]): void {
    this.atStart = sum(chips);
    this.players = players;
  }

  lay(pots: readonly { potChips: number }[]): void {
    this.pots = pots.map((pot) => pot.potChips);
  }

  close(pots: readonly PaidPot[], players: readonly Paid[]): void {
    // it had begun before anybody looked
    if (this.players.length === 0) return;
    this.hands++;
    this.mostPots = Math.max(this.mostPots, pots.length);
    expect(pots.map((pot) => pot.potChips)).toEqual(this.pots);
    for (const { potChips, winners } of pots) {
      expect(sum(winners.map((winner) => winner.winChips))).toBe(potChips);
      expect(winners.every((winner) => this.players.includes(winner.uid))).toBe(true);
    }
    expect(sum(players.map((player) => player.deltaChips))).toBe(0);
    expect(sum(players.map((player) => player.purse))).toBe(this.atStart);
  }
}
