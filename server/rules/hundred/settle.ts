import type { Stakes } from './BetBook';

/** What the bank and the players owe each other for one region. */
export interface Settled {
  regionId: number;
  /** Below 0 the stakes are lost, at 0 they go back, above they are paid so many times. */
  odds: number;
  /** The winners' part for the jackpot. */
  fee: number;
  /** Won less lost, by uid. */
  results: Stakes;
}

const FEE_PERCENT = 3;

export function settle(regionId: number, stakes: Stakes, odds: number): Settled {
  const results = new Map<number, number>();
  let fee = 0;
  for (const [uid, stake] of stakes) {
    const won = stake * odds;
    const own = won > 0 ? Math.floor((won * FEE_PERCENT) / 100) : 0;
    fee += own;
    results.set(uid, won - own);
  }
  return { regionId, odds, fee, results };
}
