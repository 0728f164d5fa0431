/*
 * Stretches the ordinary Orvel snapshot to its widest contents and shows it through atTable.
 */
import type { World } from '../harness/World';
import { atTable, snapshot } from './orvelTable';

export const at = 1.2;

const AMOUNTS = [987_650_000_000, 1_234_567_890_123, 999_999, 55_500_000, 7_777_777_777, 88_888_888, 12_345_678];

/** Long names, huge amounts and side pots, everywhere at once. */
export async function show(app: World): Promise<void> {
  await atTable(app, () => ({ ...crowd(), potChips: 123_456_789_012, bankerSeatId: 0 }));
}

/**
 * A copy of the second player fills seat 6, with uid 990 to stay apart from 901 to 905. Bets are
 * the amounts shifted by one: player 0 bets 1,234,567,890,123, and player 6 wraps round to
 * 987,650,000,000.
 */
const crowd = () => {
  const { players, ...rest } = snapshot();
  return {
    ...rest,
    smallBlind: 50_000_000,
    bigBlind: 100_000_000,
    pots: [185_000_000_000, 60_000_000, 999_999_999, 12_345_678, 77_777_777].map((potChips) => ({
      potChips,
      userCount: 3,
    })),
    players: [...players, { ...players[1]!, uid: 990, seatId: 6 }].map((player, i) => ({
      ...player,
      userName: `Maharani Kusumawardhani ${i}`,
      seatChips: AMOUNTS[i]!,
      betChips: AMOUNTS[(i + 1) % AMOUNTS.length]!,
      playStatus: [3, 7, 8, 6, 7, 7, 7][i]!,
    })),
  };
};
