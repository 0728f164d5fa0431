import { expect, it, vi } from 'vitest';
import type { GameTable } from '../../server/tables/GameTable';
import type { TableGame } from '../../server/tables/TableGame';
import { liveLink } from '../../server/testing/liveLink';
import { g } from '../../src/core/context';
import { type GameKey, gameOfServerKey } from '../../src/core/games';
import { director } from '../../src/engine';
import { KorrinBeanEvent } from '../../src/games/korrin/KorrinBeanEvent';
import { ErrorCode } from '../../src/protocol/errorCode';
import { levelProgress } from '../../src/shared/levels';
import { enterTable } from '../../src/shell/enterTable';
import { TableScene } from '../../src/table/TableScene';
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

/** The own player takes part in a hand, and it is his turn or somebody else's. */
async function waitForTurn(whose: 'own' | 'other'): Promise<void> {
  const { hand } = table();
  const isOwn = () => hand.curSpeakSeatId === g.user.seatId;
  await app.until(() => hand.isSelfPlaying && hand.curSpeakSeatId >= 0 && isOwn() === (whose === 'own'), 120);
}

async function goBackWithoutLine(): Promise<void> {
  app.host.cut();
  await app.run(0.3);
  app.host.pressBack();
}

it.each([
  ['korrin', 'own', 'yakin untuk keluar dari ruangan?'],
  ['korrin', 'other', 'yakin untuk keluar dari ruangan?'],
  ['orvel', 'own', 'yakin untuk meninggalkan ruangan?'],
  ['orvel', 'other', 'yakin untuk meninggalkan ruangan?'],
] as const)(
  'whose bets at %s are lost is asked when he goes without a line on %s turn',
  async (game, whose, question) => {
    await sitDownAt(game);
    await waitForTurn(whose);
    await goBackWithoutLine();
    await app.reads(question);
    expect(director.sceneName).not.toBe('Lobby');
  },
);

it.each(['ludra', 'vindle'] as const)('whose hand at %s is played to its end may go without a line', async (game) => {
  await sitDownAt(game);
  await waitForTurn('other');
  await goBackWithoutLine();
  await app.until(() => director.sceneName === 'Lobby');
});

it.each(['ludra', 'korrin', 'orvel'] as const)(
  'who can’t be heard at %s hears why he doesn’t stand up',
  async (game) => {
    await sitDownAt(game);
    app.host.cut();
    await app.tap('room_menu_btn');
    await app.tap('btn_stand');
    await app.reads(g.lang.getContent('common.badNetworkForLoging'));
  },
);

it.each(['ludra', 'korrin', 'orvel', 'vindle'] as const)(
  'who waits at %s reads what for, until he plays',
  async (game) => {
    await sitDownAt(game);
    const waits = () => app.texts().some((text) => text.includes(g.lang.getContent('table.awaitStartLabel')));
    await app.until(waits);
    await app.until(() => table().hand.isSelfPlaying, 120);
    await app.run(0.6);
    expect(waits()).toBe(false);
  },
);

it.each(['ludra', 'korrin', 'orvel', 'vindle'] as const)(
  'a new level lies over the end of no hand at %s, and comes before the next',
  async (game) => {
    await sitDownAt(game);
    await app.until(() => table().hand.isSelfDealtIn, 60);
    const account = app.operator.world.accounts.byUid(g.user.uid)!;
    const { target, progress } = levelProgress(account.exp);
    account.exp += target - progress - 1;
    await app.until(() => !table().hand.isRunning, 300);
    const { level } = account;
    await app.run(4);
    expect(account.level).toBe(level);
    await app.appears('LevelUpView', 12);
    expect(table().hand.isRunning).toBe(false);
  },
);

it('who comes to a table by quick play waits for the next hand, also where a bot has to make room', async () => {
  app = await startApp();
  await toLobby(app, { chips: 100_000_000 });
  const { accounts, tables } = app.operator.world;
  const game = tables.game('zq') as TableGame;
  const first = Object.assign(accounts.createBot(100_000_000), { isBot: false });
  const place = game.tableFor(first, { uid: 0, loginKey: '', tid: 0 }) as GameTable;
  game.enter(first, place, liveLink(app.clock), {});
  await app.until(() => place.freeSeats().length === 0, 120);
  g.ludraTableInfo.playNow();
  await app.until(() => director.sceneName === 'LudraGame');
  await app.run(0.5);
  expect([g.ludraLoginResponse!.tid, g.isSelfSit]).toEqual([place.tid, false]);
  await app.until(() => g.isSelfSit === true, 120);
});

/** Comes to a table where people sit on all chairs. Answers with what frees one. */
async function waitForChair(key: 'zq' | 'orvel'): Promise<() => void> {
  app = await startApp();
  await toLobby(app, { chips: 900_000_000 });
  const { accounts, tables } = app.operator.world;
  const game = tables.game(key) as TableGame;
  const someone = () => Object.assign(accounts.createBot(900_000_000), { isBot: false });
  const host = someone();
  game.openFor(host, key === 'zq' ? 1901 : 2401);
  const full = game.tableOf(host.uid)!;
  while (full.freeSeats().length > 0) full.join(someone(), undefined, true);
  enterTable(gameOfServerKey(key)!, { tid: full.tid, autoSit: 1 });
  await app.until(() => full.members.get(g.user.uid)?.isWaiting === true);
  await app.run(2);
  return () => full.leave(full.members.get(host.uid)!, ErrorCode.LOGOUT_NORMAL);
}

it.each(['zq', 'orvel'] as const)(
  'who waits for a chair at a full table of %s gets one in spite of a broken line',
  async (key) => {
    const freeOne = await waitForChair(key);
    app.host.cut();
    await app.run(0.5);
    app.host.restore();
    await app.run(3);
    freeOne();
    await app.until(() => g.isSelfSit === true, 180);
  },
);

it('whom a table hasn’t let stand up before a hand keeps his chair after it, also when his line breaks', async () => {
  await sitDownAt('ludra');
  const server = (app.operator.world.tables.game('zq') as TableGame).tableOf(g.user.uid)!;
  vi.spyOn(server, 'stand').mockReturnValueOnce();
  await app.tap('room_menu_btn');
  await app.tap('btn_stand');
  await app.until(() => table().hand.isSelfDealtIn, 60);
  await app.until(() => !table().hand.isRunning, 300);
  app.host.cut();
  await app.run(1);
  app.host.restore();
  await app.run(6);
  expect(g.isSelfSit).toBe(true);
});

it.each(['zq', 'orvel'] as const)('who would rather stand at a full table of %s gets no chair later', async (key) => {
  const freeOne = await waitForChair(key);
  await app.tap('room_menu_btn');
  await app.tap('btn_stand');
  await app.run(0.5);
  freeOne();
  await app.wait(150);
  expect(g.isSelfSit).toBe(false);
});

it.each(['ludra', 'vindle', 'korrin'] as const)(
  'for whom the server plays at %s is marked in the next hand, too, and pays for it only when he is back',
  async (game) => {
    await sitDownAt(game);
    await app.appears('trust_bg', 120);
    await app.until(() => !table().hand.isRunning, 300);
    await app.until(() => table().hand.isRunning, 60);
    await app.run(1);
    expect(table().hand.isSelfDealtIn).toBe(false);
    expect(table().ring.own!.node.search('trust_node')!.active).toBe(game !== 'korrin');
    await app.tap('trust_btn');
    await app.reads('Tunggu mulai ronde berikutnya');
    await app.until(() => table().hand.isSelfPlaying, 300);
  },
);

it('who missed the start of a hand may still look away in it', async () => {
  await sitDownAt('korrin');
  let isOver = false;
  const end = () => {
    isOver = true;
  };
  g.eventCenter.on(KorrinBeanEvent.EVT_BROADCAST_GAME_OVER, end, app);
  await app.until(() => isOver, 300);
  app.host.cut();
  await app.wait(15);
  app.host.restore();
  await app.until(() => table().hand.isSelfPlaying, 30);
  await app.lookAway(3);
  await app.run(1);
  expect([g.isSelfSit, table().hand.isSelfPlaying]).toEqual([true, true]);
});
