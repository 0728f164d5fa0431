/*
 * Plays at a client table against the test's server and compares what is drawn with the server's
 * accounts or with an earlier look at the table. Before each test a fresh world is seated, and
 * helpers bring the player to his turn or through a whole hand. The first group follows the course
 * of a hand, also over broken lines and time in the background. The second often emits events
 * straight into g.eventCenter, to bring about cases that can't be awaited in ordinary play.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import { VindleBeanEvent } from '../../src/games/vindle/VindleBeanEvent';
import { VindleOddsControl } from '../../src/games/vindle/VindleOddsControl';
import { VindleRoomDef } from '../../src/protocol/games/vindleCodes';
import { expectTruth } from '../harness/expectTruth';
import { loseLine } from '../harness/loseLine';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import {
  chipsOnSeats,
  comeToTurn,
  ownCards,
  readCards,
  takeAndThrow,
  takeOver,
  waitForTurn,
} from '../harness/vindlePlayer';
import type { World } from '../harness/World';
import { endHand } from '../situations/vindleShowdown';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'vindle', { chips: 100_000_000 });
});

/**
 * The server's own record of the player, looked up on each call so that a comparison sees the
 * present chips.
 */
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
const look = () => ({ cards: readCards(app), seats: chipsOnSeats(app), left: app.text('leftcard_node') });

async function playHand(): Promise<void> {
  // Takes and throws on every own turn until waitForTurn says that none is left; the callers below
  // rely on the hand being over then.
  while (await waitForTurn(app)) await takeAndThrow(app);
}

describe('a hand', { timeout: 180_000 }, () => {
  it('is played to its end, paid and followed by the next', async () => {
    await playHand();
    expect(g.user.chips).toBe(account().chips);
    await app.tap('continue_btn');
    await app.until(() => ownCards(app).length === 5, 60);
  });

  it('shows its result until shortly before the next begins', async () => {
    await playHand();
    const seen: boolean[] = [];
    // Looked at inside the handler, at the very moment of the start: a check after app.run could
    // come too late and miss a result that was still up.
    g.eventCenter.on(VindleBeanEvent.EVT_BROADCAST_GAME_START, () => seen.push(app.visible('VindleResultView')), seen);
    await app.until(() => seen.length > 0, 20);
    expect(seen).toEqual([false]);
  });

  it('ends when somebody opens', async () => {
    await comeToTurn(app);
    await app.tap('show_card_btn');
    await app.appears('VindleResultView', 15);
    expect(app.text('amount')).toMatch(/^[+-]/);
  });

  it('looks the same when the table is built from a snapshot', async () => {
    for (let turn = 0; turn < 3; turn++) {
      await comeToTurn(app);
      await expectTruth(app, look);
      await takeAndThrow(app);
    }
  });

  it('goes on after the line broke', async () => {
    await comeToTurn(app);
    await loseLine(app);
    await expectTruth(app, look);
    expect(ownCards(app).length).toBeGreaterThan(0);
  });

  it.each([3, 8, 20])('is right after %s s in the background', async (seconds) => {
    await comeToTurn(app);
    // The own move is made first, so that the time away begins after it and not in the middle of
    // an own turn.
    await takeAndThrow(app);
    await app.lookAway(seconds);
    await app.run(1);
    await takeOver(app);
    await comeToTurn(app);
    await expectTruth(app, look);
  });

  it('is played by the server for who does nothing, until he is back', async () => {
    await comeToTurn(app);
    // Nothing is pressed from here on, so the server has to step in within 30 s; the own buttons
    // stay away until takeOver.
    await app.appears('trust_bg', 30);
    expect(app.visible('control_panel')).toBe(false);
    await takeOver(app);
    await comeToTurn(app);
  });
});

describe('at the table', { timeout: 180_000 }, () => {
  const others = () => g.vindleLoginResponse!.sitDownPlayers!.filter(({ uid }) => uid !== g.user.uid);

  it('who has missed the deal is shown his cards with the next move', async () => {
    await comeToTurn(app);
    // A start without players, so nobody gets cards from it. The server's hand still has its five,
    // and taking one must bring them all back: 5 + 1 = 6.
    const missed = { bankerSeatId: 0, players: [], leftCardCount: 52, odds: 100 };
    g.eventCenter.emit(VindleBeanEvent.EVT_BROADCAST_GAME_START, missed as never);
    await app.run(0.1);
    expect(ownCards(app)).toEqual([]);
    g.eventCenter.emit(VindleBeanEvent.EVT_CLI_REQUEST_TAKE_CARD);
    await app.run(1);
    expect(ownCards(app).length).toBe(6);
  });

  it.each([
    [
      'the server refuses them',
      () => g.eventCenter.emit(VindleBeanEvent.EVT_SVR_DISCARD_FAILED, { errorCode: 1, errorMsg: '' }),
    ],
    ['the line breaks', () => loseLine(app)],
  ])('chosen cards stay chosen when %s', async (_, happen) => {
    await comeToTurn(app);
    await app.tap('take_card_btn');
    await app.run(1);
    // A card at y 0 isn't lifted, so this tap chooses one more; readCards must find the same
    // choice after the trouble.
    await app.tap(ownCards(app).find(({ node }) => node.y === 0)!.node);
    await app.run(0.5);
    const before = readCards(app);
    await happen();
    await app.run(0.5);
    expect(readCards(app)).toEqual(before);
    expect(app.visible('play_card_btn')).toBe(true);
  });

  it('the multiplier of two quick calls is that of the last, whichever cards land first', async () => {
    await comeToTurn(app);
    g.vindleLoginResponse!.tableType = VindleRoomDef.TableType.VINDLE_ODDS;
    const odds = app.find('odds_node').component(VindleOddsControl);
    odds.starAnim(144, { x: 0, y: 0, side: 1 }, 1);
    odds.starAnim(120, { x: 0, y: 0, side: 1 }, 2);
    await app.run(2);
    expect(app.texts()).toContain('x1.44');
  });

  it('a second tap on the same button is no second wish until the first is refused', async () => {
    await comeToTurn(app);
    const asked: unknown[] = [];
    g.eventCenter.on(VindleBeanEvent.EVT_CLI_REQUEST_TAKE_CARD, () => asked.push(1), asked);
    // A dead line answers neither yes nor no, so the first request is still open when the second
    // tap comes. Only the refusal emitted below frees the button for another.
    app.host.line = 'dead';
    await app.tap('take_card_btn');
    // on a very slow line
    await app.run(2);
    await app.tap('take_card_btn');
    expect(asked).toHaveLength(1);
    g.eventCenter.emit(VindleBeanEvent.EVT_SVR_TAKE_CARD_FAILED, { errorCode: 1, errorMsg: '' });
    await app.tap('take_card_btn');
    expect(asked).toHaveLength(2);
  });

  it('what others give each other leaves the result to who reads it', async () => {
    await playHand();
    // Doubled, so that one other player is enough: [A] gives A and A, [A, B] gives A and B.
    const [giver, receiver] = [...others(), ...others()];
    const gift = { uid: giver!.uid, seatId: giver!.seatId, giftId: 1, deltaLike: 0, dstInfo: [receiver!] };
    g.eventCenter.emit(TableBeanEvent.EVT_UPDATE_SEND_GIFT, gift);
    await app.run(0.5);
    expect(app.visible('VindleResultView')).toBe(true);
  });

  it.each([1, 5, 9])(
    'who wants to go after this hand pays for no other, though he looks away %s s after its end',
    async (seconds) => {
      await comeToTurn(app);
      g.tableRoad.visit.endsWithHand = true;
      await app.tap('show_card_btn');
      await app.run(seconds);
      // The opened hand has to be settled by now; chips that still change in the minute away would
      // be those of a further hand.
      const { chips } = account();
      await app.lookAway(60);
      expect(account().chips).toBe(chips);
      await app.until(() => director.sceneName === 'Lobby', 5);
    },
  );

  it('an end that names somebody without a chair is shown to its end', async () => {
    // Replaces the seated world from beforeEach: endHand is given one that hasn't gone to a table
    // yet.
    app = await startApp();
    await endHand(app, 1, {}, { 3: { uid: 1, seatId: -1 } });
    await app.appears('VindleResultView', 15);
  });

  it('a player who is announced again keeps his seat as it is', async () => {
    await comeToTurn(app);
    const before = chipsOnSeats(app);
    g.eventCenter.emit(VindleBeanEvent.EVT_BROADCAST_USER_LOGIN, others()[0] as never);
    // Compared without a frame in between, so the handler itself must leave the seat alone.
    expect(chipsOnSeats(app)).toEqual(before);
  });

  it('who is left alone in a hand may go', async () => {
    await comeToTurn(app);
    for (const player of others()) {
      g.eventCenter.emit(VindleBeanEvent.EVT_BROADCAST_LOGOUT, { ...player, reason: 1 });
    }
    await app.tap('room_menu_btn');
    await app.tap('btn_return');
    await app.until(() => director.sceneName === 'Lobby');
  });

  it.each([0.1, 1])('a chair is taken again %s s after somebody has left it', async (seconds) => {
    await comeToTurn(app);
    // Only the part before the first blank is compared; what follows it may differ once the player
    // sits again.
    const places = () => chipsOnSeats(app).map((seat) => seat.split(' ')[0]);
    const before = places();
    const player = others()[0]!;
    g.eventCenter.emit(VindleBeanEvent.EVT_BROADCAST_LOGOUT, { ...player, reason: 1 });
    await app.run(seconds);
    g.eventCenter.emit(VindleBeanEvent.EVT_BROADCAST_USER_LOGIN, player as never);
    await app.run(0.5);
    expect(places()).toEqual(before);
  });

  it('the menu leads to another table and to the lobby', async () => {
    await playHand();
    await app.tap('continue_btn');
    const { tid } = g.vindleLoginResponse!;
    await app.tap('room_menu_btn');
    await app.tap('btn_switch');
    // The response may be undefined between two tables, hence both conditions: the wait ends only
    // when one with another tid is there.
    await app.until(() => g.vindleLoginResponse !== undefined && g.vindleLoginResponse.tid !== tid, 30);
    await playHand();
    await app.tap('continue_btn');
    await app.tap('room_menu_btn');
    await app.tap('btn_return');
    await app.until(() => director.sceneName === 'Lobby');
    expect(g.vindleLoginResponse).toBeUndefined();
  });
});
