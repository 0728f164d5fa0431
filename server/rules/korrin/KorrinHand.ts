import type { Tile } from '../../../src/shared/domino';
import { BettingHand, type Bettor } from '../BettingHand';
import { type Arrangement, arrangementsOf, strengthOf } from './arrangements';

export interface HandPlayer extends Bettor {
  /** Every way to lay his tiles, the best first. */
  arrangements: Arrangement[];
  /** The way they lie now. */
  laid: Arrangement;
}

/** One hand of Korrin: everybody pays the blind for three tiles, and gets a fourth between two rounds of bets. */
export class KorrinHand extends BettingHand<HandPlayer> {
  private readonly stock: Tile[];

  /**
   * `seats` come in playing order, the banker first, each with enough chips for the blind.
   * `tiles` is the shuffled set.
   */
  constructor(seats: readonly { seatId: number; chips: number }[], blind: number, tiles: readonly Tile[]) {
    const stock = [...tiles];
    const players = seats.map(({ seatId, chips }) => {
      const arrangements = arrangementsOf(stock.splice(0, 3));
      const stake = { chips: chips - blind, bet: 0, stake: blind, hasFolded: false, hasSpoken: false };
      return { seatId, ...stake, arrangements, laid: arrangements[0]! };
    });
    super(players, blind);
    this.stock = stock;
  }

  get tilesLeft(): number {
    return this.stock.length;
  }

  /** Returns the new tile of each player who is still in. */
  dealFourthTile(): Map<HandPlayer, Tile> {
    return new Map(
      this.live.map((player) => {
        const tile = this.stock.shift()!;
        player.arrangements = arrangementsOf([...player.laid.cards, tile]);
        this.arrangeBest(player);
        return [player, tile];
      }),
    );
  }

  /** Lays a player's tiles another way; false when they can't lie like that. */
  arrange(player: HandPlayer, cards: readonly Tile[]): boolean {
    const chosen = player.arrangements.find((arrangement) => String(arrangement.cards) === String(cards));
    if (chosen) player.laid = chosen;
    return chosen !== undefined;
  }

  arrangeBest(player: HandPlayer): void {
    player.laid = player.arrangements[0]!;
  }

  protected strengthOf({ laid }: HandPlayer): number {
    return strengthOf(laid);
  }
}
