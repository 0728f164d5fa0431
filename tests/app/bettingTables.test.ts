/*
 * Plays at the tables of korrin and orvel and checks the ways out of a chair, back into one and on
 * to another table or the lobby. A fresh app is started for each test and kept in the shared
 * variable app, which the helpers read when they are called. Chips are compared with the
 * operator's account, so a screen that merely agrees with itself is not enough.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { games } from '../../src/core/games';
import { director } from '../../src/engine';
import { KorrinBeanEvent } from '../../src/games/korrin/KorrinBeanEvent';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import type { SeatedPlayers } from '../../src/table/TableDescription';
import { readTable, waitForBet, watch } from '../harness/bettingPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

describe.each(['korrin', 'orvel'] as const)('at a table of %s', { timeout: 180_000 }, (game) => {
  // Looked up anew on each call, since a change of table replaces it and may leave a moment
  // without one.
  const snapshot = () => g[games[game].loginResponse];

  beforeEach(async () => {
    app = await startApp();
    await toTable(app, game, { chips: 100_000_000 });
  });

  it('a player stands up in the middle of a hand when he means it, and buys in again', async () => {
    await waitForBet(app);
    const [atBottom] = readTable(app).seats;
    await app.tap('btn_call');
    await app.run(0.5);
    await app.tap('room_menu_btn');
    await app.tap('btn_stand');
    await app.reads('yakin untuk berdiri?');
    await app.tap('btn_green');
    await app.until(() => !g.isSelfSit);
    await app.run(1);
    expect(readTable(app).buttons).toEqual([expect.stringContaining('Duduk')]);
    expect(g.user.chips).toBe(account().chips);
    await app.tap('free');
    await app.appears('BuyInView');
    await app.tap('btn_minus');
    await app.tap('btn_confirm');
    await app.until(() => g.isSelfSit === true);
    await app.run(1.5);
    // Keeps the first two comma-separated parts, so "a,b,c" becomes "a,b"; what follows may differ
    // after the new buy-in. Exactly one seat may begin like this, or he would sit twice.
    const place = atBottom!.split(',', 2).join();
    expect(readTable(app).seats.filter((seat) => seat.startsWith(place))).toHaveLength(1);
  });

  it('who looks on is offered a chair again with the next turn, also where all were taken', async () => {
    const events = game === 'korrin' ? KorrinBeanEvent : OrvelBeanEvent;
    await waitForBet(app);
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
    await app.until(() => !g.isSelfSit);
    await app.run(1);
    const { sitDownPlayers } = snapshot() as SeatedPlayers;
    // Fills the free seats from 0 to 6 with players who exist only in the app's events, so that no
    // chair is left to offer until the next turn.
    for (let seatId = 0; seatId < 7; seatId++) {
      if (sitDownPlayers!.some((player) => player.seatId === seatId)) continue;
      g.eventCenter.emit(events.EVT_BROADCAST_SIT_DOWN, { uid: 900 + seatId, seatId, userName: 'Wati' } as never);
    }
    await watch(app, () => !app.visible('btn_sit_down'));
    await watch(app, () => app.visible('btn_sit_down'));
  });

  it('the dealer thanks for a tip, and takes each, however quickly they come', async () => {
    await waitForBet(app);
    const { chips } = account();
    await app.tap('room_heart_btn');
    await app.reads('Terima kasih', 5);
    const tip = chips - account().chips;
    expect(tip).toBeGreaterThan(0);
    // The slow line keeps the answers away while four more tips are tapped. With the first that
    // makes five, hence 5 * tip below.
    app.host.latency = 300;
    for (let taps = 0; taps < 4; taps++) await app.tap('room_heart_btn');
    await app.run(1);
    app.host.latency = 20;
    expect([account().chips, g.user.chips]).toEqual([chips - 5 * tip, chips - 5 * tip]);
  });

  it('the menu leads to another table and to the lobby', async () => {
    const { tid } = snapshot()!;
    await app.tap('room_menu_btn');
    await app.tap('btn_switch');
    // Here he taps a free chair just after getting up for the change, and no buy-in may open on
    // the way to the other table.
    if (game === 'korrin') {
      await app.until(() => !g.isSelfSit);
      await app.run(0.1);
      await app.tap('free');
      expect(app.visible('BuyInView')).toBe(false);
    }
    await app.until(() => snapshot() !== undefined && snapshot()!.tid !== tid, 20);
    await app.run(1);
    await app.tap('room_menu_btn');
    await app.tap('btn_return');
    await app.until(() => director.sceneName === 'Lobby');
  });
});

// The cheapest table costs 500,000: with 499,999 he is one chip short and led to the lobby, with
// 500,000 he can just pay. The 1e9 keeps a moment without a table from counting as arrival.
it.each([
  ['pay for no other table', 499_999, 'tidak dapat ganti kamar', () => director.sceneName === 'Lobby'],
  [
    'just pay for the cheapest',
    500_000,
    'pergi ke bet lain',
    () => (g.korrinLoginResponse?.minBuyIn ?? 1e9) <= 500_000,
  ],
])('who can %s is told where he may go, and led there', { timeout: 180_000 }, async (_name, chips, offer, isThere) => {
  app = await startApp();
  app.host.answer('table/lobby', { ret: 0, online: [{ info: [{ classId: 1, minBuyin: 500_000 }] }] });
  await toTable(app, 'korrin', { chips: 100_000_000 });
  // Adds the difference to the wanted sum: from 90,000,000, say, -89,500,000 leads to 500,000. It
  // comes after he is seated, as he sits down with far more.
  app.operator.world.accounts.addChips(g.user.uid, chips - account().chips, { silent: true });
  await app.tap('room_menu_btn');
  await app.tap('btn_switch');
  await app.reads(offer, 2);
  await app.tap('btn_green');
  await app.until(isThere, 20);
});
