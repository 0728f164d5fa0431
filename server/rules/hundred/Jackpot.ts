import { type Stakes, totalOf } from './BetBook';

/** Grows with every win at a table; now and then players share a part of it, as they had bet. */
export class Jackpot {
  constructor(public chips: number) {}

  add(fee: number): void {
    this.chips += fee;
  }

  /** Answers who gets how much, at most `times` his stake; what nobody gets stays. */
  share(percent: number, stakes: Stakes, times: number): Stakes {
    const part = Math.floor((this.chips * percent) / 100);
    const total = totalOf(stakes);
    const shares = new Map<number, number>();
    for (const [uid, stake] of stakes) shares.set(uid, Math.min(Math.floor(part * (stake / total)), stake * times));
    this.chips -= totalOf(shares);
    return shares;
  }
}
