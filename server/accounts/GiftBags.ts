import type { Clock } from '../../src/shared/clock';
import { PerPlayer } from './PerPlayer';

const DAY = 24 * 3600 * 1000;

/** The gifts everybody owns, until they wear out. */
export class GiftBags {
  /** When each gift wears out. */
  private readonly bags = new PerPlayer(() => new Map<number, number>());

  constructor(private readonly clock: Clock) {}

  /** A second gift of a kind lengthens the first. */
  add(player: { uid: number }, { giftId, days }: { giftId: number; days: number }): void {
    const bag = this.bags.of(player);
    bag.set(giftId, Math.max(bag.get(giftId) ?? 0, this.clock.now()) + days * DAY);
  }

  of(player: { uid: number }): { giftId: number; days: number }[] {
    const now = this.clock.now();
    return [...this.bags.of(player)]
      .map(([giftId, end]) => ({ giftId, days: Math.ceil((end - now) / DAY) }))
      .filter(({ days }) => days > 0);
  }
}
