/** What one player has put into the hand. */
export interface Stake {
  seatId: number;
  chips: number;
  /** Nothing left to bet with: his stake is the border of a pot. */
  isAllIn: boolean;
  hasFolded: boolean;
}

export interface Pot {
  chips: number;
  /** The seats that can win it. */
  seats: number[];
}

export interface PotShare {
  seatId: number;
  chips: number;
}

/**
 * Splits the stakes at every all-in. The pots only grow in number while a hand runs, even when players fold,
 * because the table keeps the stacks it has already laid out.
 */
export function potsOf(stakes: readonly Stake[]): Pot[] {
  const top = Math.max(...stakes.map((stake) => stake.chips));
  const borders = [...new Set([...stakes.filter((stake) => stake.isAllIn).map((stake) => stake.chips), top])]
    .filter((border) => border > 0)
    .sort((a, b) => a - b);
  const live = stakes.filter((stake) => !stake.hasFolded);

  return borders.map((border, i) => {
    const floor = borders[i - 1] ?? 0;
    const entitled = live.filter((stake) => stake.chips > floor);
    return {
      chips: stakes.reduce((sum, stake) => sum + Math.max(0, Math.min(stake.chips, border) - floor), 0),
      // Everybody who paid this far has folded: the pot goes to those who stayed.
      seats: (entitled.length > 0 ? entitled : live).map((stake) => stake.seatId),
    };
  });
}

/** Gives each pot to its strongest hands; chips that don't divide go one each to the first of `seats`. */
export function sharePot(pot: Pot, strength: (seatId: number) => number): PotShare[] {
  const best = Math.max(...pot.seats.map(strength));
  const winners = pot.seats.filter((seatId) => strength(seatId) === best);
  const share = Math.floor(pot.chips / winners.length);
  const odd = pot.chips - share * winners.length;
  return winners.map((seatId, i) => ({ seatId, chips: share + (i < odd ? 1 : 0) }));
}
