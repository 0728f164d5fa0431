/*
 * Starts a different movement at each of the seven seats, chosen by index, so that dealing,
 * folding, moving bets and markers run side by side.
 */
import type { World } from '../harness/World';
import { felt, seatPlayers } from './korrinViewSeats';

export const at = 0.35;

/** Tiles fly in, chips fly out, somebody folds: all in the middle of it. */
export async function show(app: World): Promise<void> {
  const spots = seatPlayers(await felt(app));
  spots.forEach(({ cards, bets, marker }, i) => {
    bets.createPot(80_000 * (i + 1));
    // Seat 0 gets known tiles, 0.1 apart; seats 1 and 2 get tiles without a face, 0.15 apart.
    if (i === 0) [0x05, 0x12, 0x33, 0x46].forEach((tile, slot) => cards.deal(slot, { tile, delay: slot * 0.1 }));
    else if (i < 3) [0, 1, 2, 3].forEach((slot) => cards.deal(slot, { delay: slot * 0.15 }));
    else cards.setFourCardShow();
    if (i === 3) cards.otherFold();
    if (i === 4) bets.moveAnim({ x: 0, y: 124 });
    if (i === 5) marker.showAwaitAnim();
    if (i === 6) marker.showConfirmAnim();
  });
}
