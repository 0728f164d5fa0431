/*
 * Checks that a player learns how his last hand has ended when he misses the end of it, and
 * whether he keeps his chair meanwhile. `app` is shared and set by `sitDownAt`, so that has to run
 * before the other helpers, which look up the scene, the table and the account afresh on each
 * call. The tests then break the line, hide the page, go home or start the app anew, and read the
 * message "Hasil main Anda tadi". Several spy on or replace methods of the server, to fix the
 * outcome of a hand or the moment of a failure.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { GameTable } from '../../server/tables/GameTable';
import type { TableGame } from '../../server/tables/TableGame';
import { liveLink } from '../../server/testing/liveLink';
import { g } from '../../src/core/context';
import { LobbyBeanEvent, SocketBeanEvent, TableBeanEvent } from '../../src/core/events';
import { type GameKey, games } from '../../src/core/games';
import { formatGain } from '../../src/shared/amounts';
import { TableScene } from '../../src/table/TableScene';
import { comeToBet, watch } from '../harness/bettingPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

/**
 * Describes just what the betting tests reach into on the server: who takes part in the round, and
 * the sharing of the pots, which one of them replaces.
 */
interface BettingServer extends GameTable {
  round: { participants: { seat: object; player: { hasFolded: boolean } }[]; hand: { sharePots(): unknown } };
}

let app: World;

const scene = () => app.find('Canvas').component(TableScene as never) as TableScene;
const tableOf = (game: GameKey) =>
  (app.operator.world.tables.game(games[game].serverKey) as TableGame).tableOf(g.user.uid)!;
const owned = (uid = g.user.uid) => app.operator.world.accounts.byUid(uid)!.chips;

async function sitDownAt(game: GameKey): Promise<void> {
  app = await startApp();
  await toTable(app, game, { chips: 20_000_000 });
}

/** With him about the others play on. */
function bringOnlooker(game: GameKey): void {
  // The account is made like a bot's and then marked as not being one, so that he counts as a
  // person at the table.
  const onlooker = Object.assign(app.operator.world.accounts.createBot(1), { isBot: false });
  tableOf(game).join(onlooker, liveLink(app.clock), false);
}

/**
 * The hand has to be over on both sides: the client may still be showing it when the server is
 * done, or lag behind when the page is hidden.
 */
const isOver = (game: GameKey) =>
  !scene().hand.isRunning && !(tableOf(game) as unknown as { isPlaying: boolean }).isPlaying;

describe.each(['korrin', 'orvel'] as const)('who has put all his chips into the pot at %s', (game) => {
  beforeEach(async () => {
    await sitDownAt(game);
    bringOnlooker(game);
    // Otherwise his seat could be filled up again from his account after the loss, and he would
    // neither be short of chips nor lose the seat.
    tableOf(game).members.get(g.user.uid)!.refillsSeat = false;
    await comeToBet(app);
    await app.tap('btn_raise');
    // Pulls the slider up before the second tap sends the raise, so that he bets what he has at
    // the seat.
    await app.drag('knob', 0, 320);
    await app.tap('btn_raise');
  });

  it.each([
    ['breaks for 60 s', 60],
    ['breaks for 200 s', 200],
    ['falls silent with the last card', 60, true],
  ])('and loses them while his line %s, reads that, and pays for no other seat', async (_, gone, isSilent = false) => {
    const { round, members } = tableOf(game) as BettingServer;
    const { seat } = members.get(g.user.uid)!;
    const { player } = round.participants.find((participant) => participant.seat === seat)!;
    // The method is kept, bound to its hand, before it is replaced below. Calling it through
    // `round.hand` inside the replacement would call the replacement again without end.
    const share = round.hand.sharePots.bind(round.hand);
    round.hand.sharePots = () => {
      // Marks him as folded right before the pots are shared, so he loses whatever his cards are.
      // Until then he has played the hand in the regular way.
      player.hasFolded = true;
      if (isSilent) app.host.line = 'dead';
      return share();
    };
    // Gives the raise time to reach the server before the line is cut.
    await app.run(0.5);
    if (!isSilent) app.host.cut();
    await app.wait(gone);
    app.host.restore();
    await app.reads('Hasil main Anda tadi: -');
    await app.reads('tidak cukup');
    // He is still a member of the table, but without a seat: losing the chair doesn't put him out.
    expect(tableOf(game).members.get(g.user.uid)!.seat).toBeUndefined();
  });
});

/** In the middle of a hand of his. */
async function untilDealtIn(): Promise<void> {
  await watch(app, () => scene().hand.isSelfDealtIn);
  // Being dealt in is just the start; six more seconds bring him well into the hand before
  // something goes wrong.
  await app.run(6);
}

it.each(['ludra', 'vindle'] as const)(
  'who goes home from %s without a line reads there how his hand has ended',
  async (game) => {
    await sitDownAt(game);
    await untilDealtIn();
    const noted = vi.spyOn(app.operator.world.accounts, 'noteHand');
    // The line goes before he leaves, so the server can't hear that he is going and has to play
    // the hand to its end without him.
    app.host.cut();
    await app.run(1);
    scene().doReturn();
    await app.run(2);
    app.host.restore();
    await app.reads('Hasil main Anda tadi', 120);
    // The last result noted for him is the one to be read; earlier calls may belong to other
    // players. The spy lets the call through, so the server still works with it.
    const [, hand] = noted.mock.calls.findLast(([uid]) => uid === g.user.uid)!;
    await app.reads(`Hasil main Anda tadi: ${formatGain(hand.won)}`);
  },
);

it.each(['ludra', 'vindle', 'korrin'] as const)(
  'whose app has died in the middle of a hand at %s, and who starts it when his place is gone, reads how that has ended',
  async (game) => {
    await sitDownAt(game);
    await untilDealtIn();
    // Kept for the check at the end, which has to ask for the same account after the app has been
    // started again.
    const { uid } = g.user;
    app.host.hide();
    app.page.rest();
    // The empty callback is passed here as in the other stretches of this kind below, in which the
    // page is hidden or at rest.
    await app.run(220, () => {});
    // The new app takes over the storage of the old one, as on the same phone, and goes on with
    // the same world behind it.
    app = await startApp({ before: app, device: { storage: app.host.storage } });
    const tell = vi.spyOn(g.ui, 'showTopTip');
    await app.reads('Hasil main Anda tadi', 30);
    // The wait after the first message is there to catch a second one.
    await app.run(20);
    expect(tell.mock.calls.flat().filter((text) => String(text).startsWith('Hasil'))).toHaveLength(1);
    // The hand must have changed his chips; otherwise there would have been nothing to tell.
    expect(owned(uid)).not.toBe(20_000_000);
  },
);

it('who looks away again as soon as his line is back sees at his table how his hand has ended, and doesn’t read it, too', async () => {
  await sitDownAt('vindle');
  await untilDealtIn();
  app.host.cut();
  // Waits for the server's side alone, since the client can't hear of the end while the line is
  // cut.
  await app.until(() => !(tableOf('vindle') as unknown as { isPlaying: boolean }).isPlaying, 200);
  app.host.restore();
  await app.run(1);
  const tell = vi.spyOn(g.ui, 'showTopTip');
  await app.lookAway(20);
  await app.appears('VindleResultView');
  expect(tell.mock.calls.join()).not.toContain('Hasil');
});

/** Where he is shown how his hand has ended, or the sum that it has brought him. */
const results = () =>
  [...vi.mocked(g.ui.showTopTip).mock.calls, ...vi.mocked(g.ui.showWindow).mock.calls].filter(([what]) =>
    /^Hasil|TotalAnim|ResultView/.test(String(what)),
  );

async function untilOwnHandEnds(game: GameKey): Promise<number> {
  await sitDownAt(game);
  bringOnlooker(game);
  // `results` reads the calls of these two methods, so both must be spied on before it is used,
  // and again after a new start of the app.
  vi.spyOn(g.ui, 'showTopTip');
  vi.spyOn(g.ui, 'showWindow');
  const noteHand = vi.spyOn(tableOf(game), 'noteHand');
  // Passes over hands that brought him neither gain nor loss. The loop then goes on into the next
  // hand, so the sum returned is never 0.
  const own = () => noteHand.mock.calls.find(([uid, , { won }]) => uid === g.user.uid && won !== 0);
  while (!own()) {
    if (app.visible('btn_call')) await app.tap('btn_call');
    await app.run(0.1);
  }
  return own()![2].won;
}

describe.each(['ludra', 'vindle', 'korrin', 'orvel'] as const)('how a hand at %s has ended', (game) => {
  it('is read by who goes home before it has been shown', async () => {
    const won = await untilOwnHandEnds(game);
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
    await app.run(15);
    expect(results()).toEqual([[`Hasil main Anda tadi: ${formatGain(won)}`]]);
  });

  it('is told once to who closes the app between two hands, and starts it the next day', async () => {
    await untilOwnHandEnds(game);
    // By then the end of the hand has been shown at the table; how long that takes differs from
    // game to game.
    await app.run({ ludra: 8.7, vindle: 11.2, korrin: 3, orvel: 4 }[game]);
    app.page.rest();
    app.host.cut();
    await app.run(1, () => {});
    app.clock.advance(24 * 3600 * 1000);
    app = await startApp({ before: app, device: { storage: app.host.storage } });
    vi.spyOn(g.ui, 'showTopTip');
    vi.spyOn(g.ui, 'showWindow');
    await app.run(15);
    // The check of the uid shows that he is signed in. Without it an empty list could also mean
    // that the app hadn't got past the front door.
    expect([g.user.uid > 0, results()]).toEqual([true, []]);
  });
});

it.each(['korrin', 'orvel'] as const)(
  'who leaves the last other player at %s alone with the pot reads at once what it has cost him',
  async (game) => {
    await sitDownAt(game);
    await comeToBet(app);
    // He has to put something into the pot first, so that leaving costs him chips and the message
    // has a minus.
    await app.tap('btn_call');
    await app.run(0.5);
    const { participants } = (tableOf(game) as BettingServer).round;
    const others = participants.filter(({ seat }) => seat !== tableOf(game).members.get(g.user.uid)!.seat);
    // The first of the others stays in and the rest are folded: of four others, three. Once he
    // leaves too, a single player remains and the hand ends at once.
    for (const { player } of others.slice(1)) player.hasFolded = true;
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
    await app.reads('Hasil main Anda tadi: -', 3);
  },
);

it('who has gone home reads how his hand has ended, also when his line falls silent just then', async () => {
  await sitDownAt('ludra');
  await untilDealtIn();
  const { lastHands } = app.operator.world;
  scene().doReturn();
  // The replacement holds for one call. The call inside it therefore reaches the real method,
  // which now speaks into a dead line, and a later attempt to tell him goes through as usual.
  vi.spyOn(lastHands, 'tellInLobby').mockImplementationOnce((uid) => {
    app.host.line = 'dead';
    lastHands.tellInLobby(uid);
  });
  await app.until(() => app.host.line === 'dead', 200);
  await app.run(60);
  app.host.restore();
  await app.reads('Hasil main Anda tadi', 20);
});

describe.each(['ludra', 'korrin', 'orvel'] as const)('who looks at something else while a hand ends at %s', (game) => {
  beforeEach(async () => {
    await sitDownAt(game);
    await untilDealtIn();
    app.host.hide();
    while (!isOver(game)) await app.run(0.1, () => {});
  });

  it('keeps his chair when he is back before its end has been shown', async () => {
    // The hand is over on the server but its end is still being shown, so 2.5 s away don't count
    // against him.
    await app.run(2.5, () => {});
    app.host.show();
    await app.run(1);
    expect(g.isSelfSit).toBe(true);
  });

  it('gives it up when he is still away then, and is dealt no other hand', async () => {
    // Read after the hand has ended, so an equal sum later on means that no other hand has taken
    // chips from him.
    const chips = owned();
    await app.run(40, () => {});
    app.host.show();
    await app.reads('Kursi Anda dilepas');
    expect(g.isSelfSit).toBe(false);
    expect(owned()).toBe(chips);
  });
});

it('a glance costs nobody his chair, even one that covers the whole end of a hand at Orvel', async () => {
  await sitDownAt('orvel');
  await untilDealtIn();
  const table = tableOf('orvel');
  const tellEnd = table.tellEnd.bind(table);
  let isTold = false;
  vi.spyOn(table, 'tellEnd').mockImplementation((packet, record) => {
    // The page is hidden at the first telling only; later calls pass through without hiding it
    // again.
    if (!isTold) app.host.hide();
    isTold = true;
    tellEnd(packet, record);
  });
  while (!isTold) await app.run(0.1);
  await app.run(4.5, () => {});
  app.host.show();
  await app.run(2);
  expect(g.isSelfSit).toBe(true);
});

it('who looks again at a phone that had stopped the page finds his line as it was', async () => {
  await sitDownAt('ludra');
  await untilDealtIn();
  await app.until(() => isOver('ludra'), 300);
  await app.run(3);
  const close = vi.fn();
  g.eventCenter.on(SocketBeanEvent.EVT_CLOSE_GAME, close, app);
  await app.lookAway(7, 0);
  await app.run(0.5);
  expect(close).not.toHaveBeenCalled();
});

it.each(['korrin', 'orvel'] as const)(
  'who has stood up at %s just as his line broke is dealt no other hand',
  async (game) => {
    await sitDownAt(game);
    await comeToBet(app);
    await app.tap('btn_call');
    await app.run(0.5);
    // Cuts the line in the very moment of the request, which is sent when the green button answers
    // the question that `standUp` asks.
    g.eventCenter.on(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP, () => app.host.cut(), app);
    scene().leaving.standUp();
    await app.tap('btn_green');
    // The listener has to go before the line is back: a request to stand up that is sent again
    // would otherwise cut it a second time.
    g.eventCenter.off(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP, app);
    await app.run(0.5);
    app.host.restore();
    await app.until(() => g.isSelfSit === false, 5);
  },
);
