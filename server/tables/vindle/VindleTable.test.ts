import { describe, expect, test } from 'vitest';
import type { PacketRecord } from '../../../src/protocol';
import { ErrorCode } from '../../../src/protocol/errorCode';
import { VindleProtocol as P } from '../../../src/protocol/games/vindle';
import { VindlePlayerStatus } from '../../../src/protocol/games/vindleCodes';
import { pick, randomInt, seededRandom } from '../../../src/shared/random';
import { multiSetsOf } from '../../../src/shared/vindle';
import { roomsOf } from '../../rooms';
import { Ledger } from '../../testing/Ledger';
import { liveLink } from '../../testing/liveLink';
import { playRestlessly } from '../../testing/restlessPlayers';
import { startOperator } from '../../testing/startOperator';
import { TableGuest } from '../../testing/TableGuest';
import { VindleTable } from './VindleTable';
import { vindleGame } from './vindleGame';

const MINUTE = 60_000;
const NORMAL = { classId: 2501, systemSelect: 1 };

type GameOver = PacketRecord<typeof P.BROADCAST_GAMEOVER>;

const hearInto = (ledger: Ledger, over?: (record: GameOver) => void) => {
  let cardsLeft = 0;
  return (command: number, body: Uint8Array) => {
    if (command === P.BROADCAST_DISCARD.command) cardsLeft = P.BROADCAST_DISCARD.read(body).record!.userCardCount;
    if (command === P.BROADCAST_CALL_PUNISH.command) {
      const { callUid, beCallUid } = P.BROADCAST_CALL_PUNISH.read(body).record!;
      expect(callUid).not.toBe(beCallUid);
      // his last cards are paid as a bomb
      expect(cardsLeft).toBeGreaterThan(0);
    }
    if (command === P.BROADCAST_GAME_START.command) {
      const { players } = P.BROADCAST_GAME_START.read(body).record!;
      ledger.open(
        players.map((player) => player.userChips),
        players.map((player) => player.uid),
      );
    }
    if (command === P.BROADCAST_GAMEOVER.command) {
      const record = P.BROADCAST_GAMEOVER.read(body).record!;
      over?.(record);
      ledger.close(
        [],
        record.players.map(({ deltaChips, callChips, beCallChips, userChips }) => ({
          deltaChips: deltaChips + callChips + beCallChips,
          purse: userChips,
        })),
      );
    }
  };
};

test.each([25, 26])('hundreds of hands between bots in rooms of type %i: no chip is lost and none hangs', (type) => {
  const { operator, clock, signIn } = startOperator();
  const { world } = operator;
  const ledger = new Ledger();
  const endings = new Set<number>();
  const send = hearInto(ledger, ({ gameoverType }) => endings.add(gameoverType));
  const link = liveLink(clock, send);
  const room = roomsOf('vindle', type)[0]!;
  const table = new VindleTable(world, { gameType: 'vindle', tid: 1, room, seatCount: 5, company: [5, 5] });
  table.join(world.accounts.byUid(signIn('onlooker').uid)!, link, false);

  while (ledger.hands < 500) {
    for (const seatId of table.freeSeats()) {
      const chips = room.forbiddenPlayChips + randomInt(0, room.forbiddenPlayChips, world.random);
      table.sit(table.join(world.accounts.createBot(chips), undefined, false), seatId);
    }
    const before = ledger.hands;
    clock.advance(3 * MINUTE);
    expect(ledger.hands).toBeGreaterThan(before);
  }
  expect(endings.size).toBeGreaterThan(2);
});

test('the hands go on whatever players do: leave, get lost, sleep, send nonsense', () => {
  const { clock, operator, signIn, log } = startOperator({ games: [vindleGame] });
  const random = seededRandom(11);
  const players = ['a', 'b', 'c'].map((key) => signIn(key));
  const host = new TableGuest(players[0]!, 'vindle', P, NORMAL).enter();
  const { tid } = host.last(P.EVT_SVR_LOGIN_SUCC)!;
  const guests = players.map((player) => new TableGuest(player, 'vindle', P, { tid }).enter());
  const fillers = ['d', 'e'].map((key) => new TableGuest(signIn(key), 'vindle', P, { tid }).enter());
  const poor = signIn('onlooker');
  const onlooker = new TableGuest(poor, 'vindle', P, { tid }).enter();
  expect(onlooker.last(P.EVT_SVR_LOGIN_FAIL)!.errorCode).toBe(ErrorCode.ERR_FULL);
  // he waits for a chair that is played for to the end of the hand, and can't pay for it any more
  clock.advance(4_000);
  for (const filler of fillers) filler.say(P.EVT_CLI_LOGOUT, {});
  onlooker.enter();
  operator.world.accounts.addChips(poor.uid, -1e12);
  const ledger = new Ledger();

  playRestlessly(300, {
    ...{ protocol: P, clock, random, onlooker, guests, ledger, hear: hearInto(ledger) },
    play(guest) {
      const turn = guest.last(P.BROADCAST_SPEAK);
      const cards = guest.last(P.BROADCAST_USER_TAKE)?.suggest ?? turn?.callCards ?? [];
      guest.say(pick([P.CLI_REQ_TAKE, P.CLI_REQ_DISCARD, P.CLI_REQ_DISCARD], random), { cards });
    },
    whims: [(guest) => guest.say(P.CLI_REQ_SHOW_CARD, {}), (guest) => guest.say(P.EVT_CLI_CANCEL_TRUST, {})],
  });
  expect(log).toEqual([]);
});

describe('at the table', () => {
  function sitDown() {
    const { clock, signIn } = startOperator({ games: [vindleGame] });
    const [me, other] = ['a', 'b'].map((key) => new TableGuest(signIn(key), 'vindle', P, NORMAL).enter());
    const until = (isReached: () => boolean) => {
      for (let i = 0; i < 3000 && !isReached(); i++) clock.advance(100);
      expect(isReached()).toBe(true);
    };
    /** Whose turn it is, once the last word was his. */
    const isAsked = () => me!.line.received.at(-1)?.command === P.BROADCAST_SPEAK.command;
    const isMyTurn = () => isAsked() && me!.last(P.BROADCAST_SPEAK)!.uid === me!.uid;
    return { clock, me: me!, other: other!, until, isMyTurn };
  }

  test('nobody learns what others hold or take', () => {
    const { me, other, until, isMyTurn } = sitDown();
    until(isMyTurn);
    me.say(P.CLI_REQ_TAKE, {});
    const own = me.last(P.BROADCAST_USER_TAKE)!;
    expect(own.handCards).toContain(own.card);
    expect(own.multiSet).toEqual(multiSetsOf(own.handCards!));
    expect(other.last(P.BROADCAST_USER_TAKE)).toEqual({
      ...{ uid: me.uid, seatId: own.seatId, leftCardCount: own.leftCardCount, card: 0, cardCount: 6 },
    });
    const shown = other.last(P.BROADCAST_GAME_START)!.players.filter((player) => player.cards);
    expect(shown.map((player) => player.uid)).toEqual([other.uid]);
  });

  test('a refusal says why and takes nothing away', () => {
    const { me, other, until, isMyTurn } = sitDown();
    me.say(P.CLI_REQ_TAKE, {});
    expect(me.last(P.SVR_TAKE_FAILED)!.errorCode).toBe(ErrorCode.ERR_NOT_START);
    until(isMyTurn);
    other.say(P.CLI_REQ_SHOW_CARD, {});
    expect(other.last(P.FLIPS_FAIL)!.errorCode).toBe(ErrorCode.ERR_NOT_TURN);
    me.say(P.CLI_REQ_TAKE, {});
    me.say(P.CLI_REQ_TAKE, {});
    me.say(P.CLI_REQ_DISCARD, { cards: [] });
    expect(me.last(P.SVR_TAKE_FAILED)!.errorCode).toBe(ErrorCode.ERR_INVALID);
    expect(me.last(P.SVR_DISCARD_FAIL)!.errorCode).toBe(ErrorCode.ERR_INVALID);
    me.say(P.CLI_REQ_DISCARD, { cards: me.last(P.BROADCAST_USER_TAKE)!.suggest! });
    expect(me.last(P.BROADCAST_DISCARD)!.uid).toBe(me.uid);
  });

  test('who is lost just before his turn and back a moment later plays it himself, with the time that he is told', () => {
    const { clock, me, until, isMyTurn } = sitDown();
    until(isMyTurn);
    me.say(P.CLI_REQ_TAKE, {});
    me.say(P.CLI_REQ_DISCARD, { cards: me.last(P.BROADCAST_USER_TAKE)!.suggest! });
    me.line.socket.drop();
    const { tid } = me.last(P.EVT_SVR_LOGIN_SUCC)!;
    until(() => {
      me.enter({ tid });
      const own = me.last(P.EVT_SVR_LOGIN_SUCC)!.players.find((player) => player.uid === me.uid)!;
      if (own.playStatus !== VindlePlayerStatus.TAKING_CARD) me.line.socket.drop();
      return own.playStatus === VindlePlayerStatus.TAKING_CARD;
    });
    const { leftTime } = me.last(P.EVT_SVR_LOGIN_SUCC)!;
    expect(leftTime).toBeGreaterThan(5);
    clock.advance((leftTime - 1) * 1000);
    expect(me.line.received.map(({ command }) => command)).not.toContain(P.BROADCAST_USER_TAKE.command);
  });

  test('who comes back in the middle of his turn finds it as he left it, and has the full time that he is shown, once', () => {
    const { clock, me, until, isMyTurn } = sitDown();
    until(isMyTurn);
    me.say(P.CLI_REQ_TAKE, {});
    const { handCards: cards, suggest, multiSet, taem } = me.last(P.BROADCAST_USER_TAKE)!;
    clock.advance(4000);
    me.enter();
    const snapshot = me.last(P.EVT_SVR_LOGIN_SUCC)!;
    expect(snapshot).toMatchObject({ leftTime: 10, isBegin: 1 });
    expect(snapshot.players.find((player) => player.uid === me.uid)).toMatchObject({
      ...{ playStatus: VindlePlayerStatus.PLAYING_CARD, trustStatus: 0, cards, suggest, multiSet, taem },
    });
    clock.advance(4000);
    me.enter();
    clock.advance(5000);
    expect(me.last(P.BROADCAST_DISCARD)?.uid).not.toBe(me.uid);
    clock.advance(1600);
    expect(me.last(P.BROADCAST_DISCARD)).toMatchObject({ uid: me.uid, cards: suggest });
    expect(me.last(P.EVT_BROADCAST_TRUST)).toMatchObject({ uid: me.uid, trustStatus: 1 });
  });

  test('who leaves in the middle of a hand sits there until its end has been shown', () => {
    const { clock, me, other, until } = sitDown();
    until(() => me.last(P.BROADCAST_SPEAK) !== undefined);
    other.say(P.EVT_CLI_LOGOUT, {});
    until(() => me.last(P.BROADCAST_GAMEOVER) !== undefined);
    const gone = () => me.all(P.EVT_BROADCAST_LOGOUT_SUCC).map(({ uid }) => uid);
    clock.advance(10_000);
    expect(gone()).toEqual([]);
    until(() => me.all(P.BROADCAST_GAME_START).length > 1);
    expect(gone()).toContain(other.uid);
  });
});
