/*
 * Reuses the seven seated players, lays the same four tiles open at each and labels them with a
 * different value from HANDS, silently.
 */
import type { World } from '../harness/World';
import { felt, seatPlayers } from './korrinViewSeats';

export const at = 1.6;

const HANDS: [cardType: number, taemA: number, taemB: number][] = [
  [1, 9, 7],
  [6, 6, 6],
  [1, 0, 3],
  [5, 2, 2],
  [4, 1, 2],
  [1, 9, 8],
  [2, 9, 9],
];

/** Every hand lies open with what it is worth, and some have won. */
export async function show(app: World): Promise<void> {
  seatPlayers(await felt(app)).forEach((spot, i) => {
    const [cardType, taemA, taemB] = HANDS[i]!;
    spot.cards.layOpen([0x15, 0x24, 0x33, 0x06]);
    spot.placeCards();
    spot.cards.showValue({ cardType, taemA, taemB }, { isSilent: true });
    // Only seats 1, 3 and 5 go on to shine and show winnings.
    if (i % 2 === 0) return;
    spot.cards.shine();
    spot.winChips.showWinChipsLabel(999_999_999_999);
  });
}
