import { expect, it, vi } from 'vitest';
import type { GameTable } from '../../server/tables/GameTable';
import type { TableGame } from '../../server/tables/TableGame';
import { liveLink } from '../../server/testing/liveLink';
import { g } from '../../src/core/context';
import { type GameKey, games } from '../../src/core/games';
import { formatBigInt } from '../../src/shared/amounts';
import { TableScene } from '../../src/table/TableScene';
import { comeToBet } from '../harness/bettingPlayer';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

async function sitDownAt(game: GameKey): Promise<void> {
  app = await startApp();
  await toTable(app, game, { chips: 100_000_000 });
}

const table = () => app.find('Canvas').component(TableScene as never) as TableScene;
const atServer = (game: GameKey) =>
  (app.operator.world.tables.game(games[game].serverKey) as TableGame).tableOf(g.user.uid)!;
const owned = () => app.operator.world.accounts.byUid(g.user.uid)!.chips;

/** Somebody plays a hand to its end, whoever makes his moves. */
async function untilHandIsOver(): Promise<void> {
  await app.until(() => table().hand.isSelfDealtIn, 60);
  await app.until(() => !table().hand.isRunning, 300);
  if (app.find('trust_btn').isLive) await app.tap('trust_btn');
}

const absences = {
  'whose phone stops the page': (seconds: number) => app.lookAway(seconds, 0),
  'who looks at something else': (seconds: number) => app.lookAway(seconds),
  'who has no line': async (seconds: number) => {
    app.host.cut();
    await app.wait(seconds);
    app.host.restore();
  },
};

it.each([
  ['ludra', 'whose phone stops the page'],
  ['ludra', 'who has no line'],
  ['korrin', 'whose phone stops the page'],
  ['korrin', 'who has no line'],
  ['orvel', 'whose phone stops the page'],
  ['orvel', 'who has no line'],
  ['vindle', 'whose phone stops the page'],
  ['vindle', 'who has no line'],
  // elsewhere he stands up
  ['vindle', 'who looks at something else'],
] as const)('at %s nobody pays for a hand that he can’t see, and keeps his chair: %s', async (game, absence) => {
  await sitDownAt(game);
  await untilHandIsOver();
  const chips = owned();
  await absences[absence](100);
  expect(owned()).toBe(chips);
  await app.run(5);
  expect(g.isSelfSit).toBe(true);
  await app.until(() => table().hand.isSelfPlaying, 120);
});

const arrivals = {
  'has just sat down': async () => {
    await sitDownAt('ludra');
    await app.run(0.1);
  },
  'waits for the table to open': async () => {
    app = await startApp();
    await toLobby(app, { chips: 100_000_000 });
    g.ludraTableInfo.playNow();
  },
  'waits for the table to open, and whose line is rebuilt later,': async () => {
    await arrivals['waits for the table to open']();
    app.clock.after(10_000, () => app.host.cut());
    app.clock.after(11_000, () => app.host.restore());
  },
  'waits for a chair': async () => {
    app = await startApp();
    await toLobby(app, { chips: 100_000_000 });
    const game = app.operator.world.tables.game('zq') as TableGame;
    const first = Object.assign(app.operator.world.accounts.createBot(100_000_000), { isBot: false });
    const full = game.tableFor(first, { uid: 0, loginKey: '', tid: 0 }) as GameTable;
    game.enter(first, full, liveLink(app.clock), {});
    await app.until(() => full.freeSeats().length === 0, 120);
    g.ludraTableInfo.playNow();
    await app.reads('Tunggu');
  },
  'was stood up while he looked away, and has sat down again': async () => {
    await sitDownAt('ludra');
    await app.until(() => table().hand.isSelfDealtIn, 60);
    app.host.hide();
    await app.until(() => g.isSelfSit === false, 300);
    app.host.show();
    await app.tap('continue_btn');
    await app.tap('sitdown_node');
    await app.until(() => g.isSelfSit === true);
  },
};

it.each(Object.entries(arrivals))('who %s is dealt nothing while he looks at something else', async (_, arrive) => {
  await arrive();
  const chips = owned();
  await app.lookAway(100);
  expect(owned()).toBe(chips);
  await app.until(() => table().hand.isSelfPlaying, 120);
});

/** With him about the others play on. */
function bringOnlooker(game: GameKey): void {
  const onlooker = Object.assign(app.operator.world.accounts.createBot(1), { isBot: false });
  atServer(game).join(onlooker, liveLink(app.clock), false);
}

it.each(['ludra', 'korrin', 'orvel', 'vindle'] as const)(
  'who comes back to %s while others play without him reads why, and what he waits for',
  async (game) => {
    await sitDownAt(game);
    bringOnlooker(game);
    await untilHandIsOver();
    // even a hand that a special one wins at the deal still runs then
    await app.lookAway(17, 0);
    await app.reads('Set ini dimulai tanpa Anda');
    await app.reads('Tunggu mulai ronde berikutnya');
    expect(table().ring.own!.node.search('seat_cover')!.active).toBe(true);
  },
);

it('who changes to a table where others play isn’t told that he was away', async () => {
  await sitDownAt('vindle');
  await untilHandIsOver();
  const game = app.operator.world.tables.game('vindle') as TableGame;
  const friend = Object.assign(app.operator.world.accounts.createBot(100_000_000), { isBot: false });
  game.openFor(friend, atServer('vindle').room.classId);
  const next = game.tableOf(friend.uid)!;
  game.enter(friend, next, liveLink(app.clock), {});
  await app.run(4);
  const tell = vi.spyOn(g.ui, 'showTopTip');
  table().onSwitchTableClick();
  await app.until(() => table().hand.isRunning);
  expect(atServer('vindle')).toBe(next);
  expect(tell.mock.calls.join()).not.toContain('tanpa Anda');
});

const comebacks = {
  'looks again': () => {
    app.page.wake();
    app.host.show();
  },
  'starts his app anew': async () => {
    app = await startApp({ before: app, device: { storage: app.host.storage } });
  },
};

it.each([
  ['korrin', 'looks again'],
  ['korrin', 'starts his app anew'],
  ['orvel', 'looks again'],
  ['orvel', 'starts his app anew'],
] as const)(
  'who comes back to %s while others play the next hand reads what his own has brought: he %s',
  async (game, comeBack) => {
    await sitDownAt(game);
    bringOnlooker(game);
    const chips = owned();
    await comeToBet(app);
    await app.tap('btn_call');
    const server = atServer(game) as GameTable & { round?: { participants: { seat: object }[] } };
    const { seat } = server.members.get(g.user.uid)!;
    app.host.hide();
    app.page.rest();
    await app.until(() => server.round?.participants.every((player) => player.seat !== seat) ?? false, 300);
    await comebacks[comeBack]();
    await app.reads('Hasil main Anda tadi');
    const gain = owned() - chips;
    expect(app.texts()).toContain(`Hasil main Anda tadi: ${gain > 0 ? '+' : '-'}${formatBigInt(Math.abs(gain))}`);
  },
);

it.each(['korrin', 'orvel'] as const)('a line that breaks for a moment costs nobody his hand at %s', async (game) => {
  await sitDownAt(game);
  await comeToBet(app);
  await app.tap('btn_call');
  const server = atServer(game) as GameTable & { round?: { speaker?: { seat: object }; live: { seat: object }[] } };
  const { seat } = server.members.get(g.user.uid)!;
  const { round } = server;
  const isBeforeHim = () => {
    const { live = [], speaker } = server.round ?? {};
    const place = live.findIndex((player) => player.seat === seat);
    return place >= 0 && speaker === live.at(place - 1);
  };
  await app.until(isBeforeHim, 60);
  app.host.cut();
  await app.run(0.3);
  app.host.restore();
  await app.until(() => server.round !== round || server.round?.speaker?.seat === seat, 60);
  await app.until(() => app.visible('btn_fold'), 8);
  expect(table().hand.isSelfPlaying).toBe(true);
});

it.each(
  (['ludra', 'korrin', 'orvel'] as const).flatMap((game) => [1, 3, 7].map((after): [GameKey, number] => [game, after])),
)('a glance at something else costs nobody his chair at %s, %i s after a hand', async (game, after) => {
  await sitDownAt(game);
  await untilHandIsOver();
  await app.run(after);
  await app.lookAway(4);
  await app.run(2);
  expect(g.isSelfSit).toBe(true);
});

it('who was sent away for too few chips while he had no line reads just that', async () => {
  await sitDownAt('vindle');
  await untilHandIsOver();
  const { room } = atServer('vindle');
  app.host.cut();
  await app.run(1);
  app.operator.world.accounts.addChips(g.user.uid, room.forbiddenPlayChips - 1 - owned());
  await app.wait(60);
  app.host.restore();
  await app.reads('Chip Anda kurang dari', 20);
});

it.each([
  ['whose phone stops the page', 'sudah lama tidak mengoperasi'],
  ['who looks at something else', 'sudah lama tidak mengoperasi'],
  ['who has no line', 'Putus koneksi'],
] as const)('%s for so long that he loses his place reads why', async (absence, why) => {
  await sitDownAt('vindle');
  await untilHandIsOver();
  await absences[absence](200);
  await app.reads(why, 20);
});
