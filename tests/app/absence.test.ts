import { describe, expect, it, vi } from 'vitest';
import type { GameTable } from '../../server/tables/GameTable';
import type { TableGame } from '../../server/tables/TableGame';
import { liveLink } from '../../server/testing/liveLink';
import { g } from '../../src/core/context';
import { type GameKey, games, loginResponseOf } from '../../src/core/games';
import { LudraBeanEvent } from '../../src/games/ludra/LudraBeanEvent';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import { framePacket } from '../../src/protocol';
import { LudraProtocol } from '../../src/protocol/games/ludra';
import { OrvelProtocol } from '../../src/protocol/games/orvel';
import { TableScene } from '../../src/table/TableScene';
import { comeToBet, watch } from '../harness/bettingPlayer';
import { expectLife } from '../harness/expectLife';
import { betOn } from '../harness/hundredPlayer';
import { startApp } from '../harness/startApp';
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
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

/** In the middle of a hand of his, or with a bet on the table. */
async function beginHand(game: GameKey): Promise<void> {
  await sitDownAt(game);
  if (game.includes('Hundred')) await betOn(app, 0);
  else {
    await watch(app, () => table().hand.isSelfDealtIn);
    await app.run(6);
  }
}

const cut = async (seconds: number) => {
  app.host.cut();
  await app.wait(seconds);
  app.host.restore();
};

/** How long he is away, how often the app asks for the table anew over the link that it has, and whether he may lose his chair. */
const absences: [string, () => Promise<void>, asks: number, 'stands'?][] = [
  ['a glance', () => app.lookAway(3), 0],
  ['80 s', () => app.lookAway(80), 1, 'stands'],
  ['170 s', () => app.lookAway(170), 1, 'stands'],
  ['400 s', () => app.lookAway(400), 0, 'stands'],
  ['80 s in which his phone stops the page', () => app.lookAway(80, 0), 1],
  ['80 s without a line', () => cut(80), 0],
];

describe.each(Object.keys(games) as GameKey[])('who is back at %s', (game) => {
  it.each(absences)('after %s finds chips and people as they are', async (_, beAway, asks, stands) => {
    await beginHand(game);
    const { uid } = g.user;
    const hands = vi.spyOn(app.operator.world.accounts, 'noteHand');
    const emit = vi.spyOn(g.eventCenter, 'emit');
    await beAway();
    const played = hands.mock.calls.filter(([player]) => player === uid).length;
    await app.run(8);
    expect(emit.mock.calls.filter(([event]) => event.endsWith('REQUEST_HOME_FORE'))).toHaveLength(asks);
    expect(g.user.chips).toBe(account().chips);
    expectLife(app);
    // the server may play another one or two for who sits there and doesn't answer
    expect(played).toBeLessThan(stands ? 2 : 3);
    if (['ludra', 'korrin', 'orvel'].includes(game)) expect(g.isSelfSit).toBe(!stands);
  });
});

it.each(['ludra', 'korrin', 'orvel', 'vindle'] as const)(
  'who forgets a page at %s between two hands loses no more than one',
  async (game) => {
    await beginHand(game);
    await app.until(() => !table().hand.isRunning, 300);
    await app.run(1);
    const { uid } = g.user;
    const hands = vi.spyOn(app.operator.world.accounts, 'noteHand');
    app.host.hide();
    await app.run(900, () => {});
    expect(hands.mock.calls.filter(([player]) => player === uid).length).toBeLessThan(2);
  },
);

it('who lets the server play for so long that he loses his place reads why', async () => {
  await beginHand('vindle');
  await app.lookAway(400);
  await app.reads('sudah lama tidak mengoperasi', 20);
});

it('who has no line for so long that he loses his place reads why', async () => {
  await beginHand('vindle');
  await cut(200);
  await app.reads('Putus koneksi', 20);
});

it.each(['korrin', 'orvel'] as const)(
  'who loses all his chips at %s without a line is bought no other seat when it is back',
  async (game) => {
    await sitDownAt(game);
    // with him about the others play on
    const onlooker = Object.assign(app.operator.world.accounts.createBot(1), { isBot: false });
    atServer(game).join(onlooker, liveLink(app.clock), false);
    atServer(game).members.get(g.user.uid)!.refillsSeat = false;
    await comeToBet(app);
    await app.tap('btn_raise');
    await app.drag('knob', 0, 320);
    await app.tap('btn_raise');
    const { round, members } = atServer(game) as GameTable & {
      round: { participants: { seat: object; player: { hasFolded: boolean } }[]; hand: { sharePots(): unknown } };
    };
    const { seat } = members.get(g.user.uid)!;
    const { player } = round.participants.find((participant) => participant.seat === seat)!;
    const share = round.hand.sharePots.bind(round.hand);
    round.hand.sharePots = () => {
      player.hasFolded = true;
      return share();
    };
    await app.run(0.5);
    await cut(60);
    await app.run(8);
    expect([g.socketBean.hasGameLink, g.isSelfSit, g.user.chips]).toEqual([true, false, account().chips]);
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

it('after a broken line he asks for his table, and for nothing else that he has asked for before', async () => {
  await sitDownAt('ludra');
  const login = vi.fn();
  g.eventCenter.on(LudraBeanEvent.EVT_CLI_REQUEST_LOGIN, login, app);
  await cut(1);
  await app.until(() => login.mock.calls.length > 0);
  const { tid } = g.ludraLoginResponse!;
  expect(login.mock.lastCall).toEqual([expect.objectContaining({ tid, autoSit: 1, systemSelect: 0 })]);
  expect(login.mock.lastCall![0]).not.toHaveProperty('classId');
});

it.each([
  ['ludra', LudraBeanEvent.EVT_CLI_REQUEST_LOGOUT, LudraProtocol.EVT_SVR_LOGOUT_FAIL],
  ['orvel', OrvelBeanEvent.EVT_CLI_REQUEST_LOGOUT, OrvelProtocol.EVT_SVR_LOGOUT_FAIL],
] as const)('whom a table of %s doesn’t let go stays there, and can use it', async (game, logout, refusal) => {
  await sitDownAt(game);
  await app.run(1);
  const { tid } = loginResponseOf(games[game])!;
  const send = vi.spyOn(g.socketBean, 'sendToGame');
  g.eventCenter.on(logout, () => send.mockRestore(), app);
  send.mockImplementation(() => {});
  await app.tap('room_menu_btn');
  await app.tap('btn_switch');
  await app.until(() => g.tableRoad.isSwitchingTable);
  const { id: gameId } = games[game];
  const words = { errorCode: 1, errMsg: '', reason: 1 } as never;
  g.socketBean.onFrame(framePacket({ command: refusal.command, link: 0, gameId }, refusal.write(words)));
  await app.lookAway(8);
  await app.run(2);
  expect(loginResponseOf(games[game])!.tid).toBe(tid);
  expectLife(app);
});
