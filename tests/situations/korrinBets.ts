/*
 * Joins a real Korrin table, waits for the own bet, then rewrites the table snapshot with extreme
 * values and emits it as a fresh login. Names, chips, bets and pots change, while the rest of the
 * snapshot is kept by spreading it.
 */
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import { KorrinBeanEvent as E } from '../../src/games/korrin/KorrinBeanEvent';
import { waitForBet } from '../harness/bettingPlayer';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.8;

/**
 * Read twice per player, one step apart for the bet: player 0 holds 987,650,000,000 and bets
 * 1,234,567,890,123, and player 5 wraps round to bet the first amount.
 */
const AMOUNTS = [987_650_000_000, 1_234_567_890_123, 999_999, 55_500_000, 7_777_777_777, 88_888_888];

/** Everybody bets huge amounts, has a long name and side pots lie in the middle. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'korrin', { player: { name: 'Budi', gender: 'm' }, chips: 987_128_500_000_000 });
  await waitForBet(app);
  g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  await app.run(1);
  const snapshot = g.korrinLoginResponse!;
  // The own uid is tested first, so the own player gets status 3 even at index 2.
  const players = snapshot.players.map((player, i) => ({
    ...player,
    userName: `Maharani Kusumawardhani ${i}`,
    seatChips: AMOUNTS[i % AMOUNTS.length]!,
    playStatus: player.uid === g.user.uid ? 3 : i === 2 ? 5 : 2,
    bet: AMOUNTS[(i + 1) % AMOUNTS.length]!,
    cardCount: 3,
    isSelf: Number(player.uid === g.user.uid),
    ...(player.uid === g.user.uid && {
      ...{ minBet: 1_000_000, maxBet: 900_000_000_000, canCall: 1, canCheck: 0 },
      ...{ cards: [0x36, 0x24, 0x55], cardType: 0, taemA: 5, taemB: 0 },
    }),
  }));
  const pots = [185_000_000_000, 60_000_000, 999_999_999].map((potChips) => ({ potChips, userCount: 3 }));
  g.eventCenter.emit(E.EVT_SVR_LOGIN_SUCCESS, {
    ...snapshot,
    players,
    pots,
    potChips: 123_456_789_012,
  } as typeof snapshot);
}
