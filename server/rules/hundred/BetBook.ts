/**
 * Files the chips laid in a round by region and then by uid, so that a region's stakes can be read
 * at once while one player's bets are gathered by going through the regions.
 */
export interface Bet {
  regionId: number;
  chips: number;
}

/** Chips by the uid of whose they are. */
export type Stakes = ReadonlyMap<number, number>;

const NOTHING: Stakes = new Map();

/** Who has laid how much on which region in one round. */
export class BetBook {
  private readonly regions = new Map<number, Map<number, number>>();

  lay(uid: number, { regionId, chips }: Bet): void {
    const stakes = this.regions.get(regionId) ?? new Map<number, number>();
    stakes.set(uid, (stakes.get(uid) ?? 0) + chips);
    this.regions.set(regionId, stakes);
  }

  /**
   * Hands out the book's own map, so later bets on that region show in it; a region without bets
   * gets the shared empty map, which stays empty.
   */
  on(regionId: number): Stakes {
    return this.regions.get(regionId) ?? NOTHING;
  }

  totalOn(regionId: number): number {
    return totalOf(this.on(regionId));
  }

  of(uid: number): Bet[] {
    return [...this.regions].flatMap(([regionId, stakes]) => {
      // A missing stake and one of 0 are both falsy, so neither becomes a bet.
      const chips = stakes.get(uid);
      return chips ? [{ regionId, chips }] : [];
    });
  }

  get regionIds(): number[] {
    return [...this.regions.keys()];
  }
}

export function totalOf(stakes: Stakes): number {
  let total = 0;
  for (const chips of stakes.values()) total += chips;
  return total;
}
