import { beforeEach, expect, test } from 'vitest';
import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import { KorrinPlayerStatus } from '../../../src/protocol/games/korrinCodes';
import { TableForTwo } from '../../testing/TableForTwo';
import { GRACE } from '../betting/BettingRound';
import { CARD_COUNT_DOWN, SPEAK_TIME } from './KorrinRound';
import { KorrinTable } from './KorrinTable';

const {
  EVT_CLI_RAISE: RAISE,
  EVT_CLI_FOLD: FOLD,
  EVT_CLI_SYN_ARRANGE_CARD: ARRANGE,
  EVT_CLI_CONFIRM_ARRANGE_CARD: CONFIRM,
  EVT_BROADCAST_SPEAK: SPEAK,
  EVT_BROADCAST_GAME_OVER: OVER,
  EVT_SVR_LOGIN_SUCC: SNAPSHOT,
} = KorrinProtocol;
const [CHECK, CALL, RAISING] = [0, 1, 2] as const;

let at: TableForTwo<KorrinTable>;

beforeEach(() => {
  at = new TableForTwo('korrin', KorrinProtocol, SPEAK, (world, options) => new KorrinTable(world, options));
});

const check = () => at.say(RAISE, { betType: CHECK, bet: 0 });
const timeline = () => at.since(KorrinProtocol.EVT_BROADCAST_GAME_START);

test('a hand takes the time that the clients need to show it', () => {
  at.advance(3.3);
  check();
  check();
  at.advance(1.5 + 0.9);
  check();
  check();
  at.advance(1.5);
  for (const member of at.members) at.say(CONFIRM, {}, member);
  at.advance(3 + 2.5 + 1);
  expect(timeline()).toEqual([
    [0, 'GAME_START'],
    [3.3, 'SPEAK'],
    [3.3, 'RAISE'],
    [3.3, 'SPEAK'],
    [3.3, 'RAISE'],
    [3.3, 'POT'],
    [4.8, 'DEAL'],
    [5.7, 'SPEAK'],
    [5.7, 'RAISE'],
    [5.7, 'SPEAK'],
    [5.7, 'RAISE'],
    [5.7, 'POT'],
    [7.2, 'ARRANGE_COUNT_DOWM'],
    [7.2, 'CONFIRM_ARRANGE_CARD'],
    [7.2, 'CONFIRM_ARRANGE_CARD'],
    [7.2, 'GAME_OVER'],
    [13.7, 'GAME_START'],
  ]);
});

/** Nobody bets, and the fourth tile is dealt. */
function checkUntilArranging(): void {
  at.advance(3.3);
  check();
  check();
  at.advance(2.4);
  check();
  check();
  at.advance(1.5);
}

test('whoever forgets to arrange, or is lost, is waited for as long as his clock runs, and shown at his best', () => {
  const [me, other] = at.members;
  checkUntilArranging();
  const [best, worse] = at.last(KorrinProtocol.EVT_BROADCAST_DEAL).arrangeGroup;
  at.say(ARRANGE, { index: 1, cards: worse!.cards }, me);
  at.table.lose(other);
  at.advance(0.2 + CARD_COUNT_DOWN + GRACE);
  expect(timeline().at(-1)![1]).toBe('ARRANGE_COUNT_DOWM');
  at.advance(0.1);
  const { players } = at.last(OVER);
  expect(players.find(({ uid }) => uid === me.uid)?.cards).toEqual(best!.cards);
  expect(players.map((player) => player.cards?.length)).toEqual([4, 4]);
});

test('a refused bet asks the speaker again; nobody else can do anything', () => {
  at.advance(3.3);
  const before = at.heard.length;
  const other = at.members.find((member) => member !== at.speaker)!;
  at.say(RAISE, { betType: RAISING, bet: at.room.blind }, other);
  at.say(RAISE, { betType: CALL, bet: 0 }, other);
  at.say(FOLD, {}, other);
  at.say(CONFIRM, {}, other);
  at.say(ARRANGE, { index: 0, cards: [0x66, 0x66, 0x66] }, other);
  at.table.receive(at.speaker, RAISE.command, Uint8Array.of(2, 0));
  expect(at.heard).toHaveLength(before);

  for (const bet of [1, at.room.blind - 1, 1e9]) at.say(RAISE, { betType: RAISING, bet });
  at.say(RAISE, { betType: 9, bet: at.room.blind });
  expect(timeline().slice(-4)).toEqual(Array(4).fill([3.3, 'SPEAK']));
  at.advance(SPEAK_TIME + GRACE);
  expect(at.last(KorrinProtocol.EVT_BROADCAST_TRUST).trustStatus).toBe(1);
});

test('who comes back on his turn finds his tiles, his buttons and his full time', () => {
  at.advance(3.3);
  if (at.speaker !== at.members[0]) check();
  const [me] = at.members;
  const turn = at.last(SPEAK);
  const { arrangeGroup } = at.last(KorrinProtocol.EVT_BROADCAST_GAME_START);
  at.say(ARRANGE, { index: 2, cards: arrangeGroup[2]!.cards }, me);
  at.advance(10);
  at.table.sendSnapshot(me);

  const snapshot = at.last(SNAPSHOT);
  const { minBet, maxBet, canCall, canCheck } = turn;
  expect(snapshot.players.find((player) => player.uid === me.uid)).toMatchObject({
    ...{ minBet, maxBet, canCall, canCheck },
    playStatus: KorrinPlayerStatus.SPEAKING,
    cards: arrangeGroup[2]!.cards,
  });
  expect(snapshot.players.find((player) => player.uid !== me.uid)).not.toHaveProperty('cards');
  expect(snapshot.arrangeGroup.map((group) => group.cards)).toContainEqual(arrangeGroup[0]!.cards);

  at.advance(10);
  expect(at.last(SPEAK).uid).toBe(me.uid);
  at.table.sendSnapshot(me);
  at.advance(SPEAK_TIME + GRACE - 10);
  expect(me.seat?.isTrusted).toBe(true);
});

test('who comes back while tiles are arranged gets his full time once, and everybody who is busy sees it', () => {
  checkUntilArranging();
  const [me, other] = at.members;
  at.say(CONFIRM, {}, other);
  at.advance(8);
  at.table.sendSnapshot(me);
  expect(at.last(KorrinProtocol.EVT_BROADCAST_ARRANGE_COUNT_DOWM).players.map(({ uid }) => uid)).toEqual([me.uid]);
  at.advance(CARD_COUNT_DOWN);
  at.table.sendSnapshot(me);
  expect(timeline().at(-1)![1]).not.toBe('GAME_OVER');
  at.advance(0.3 + GRACE);
  expect(timeline().at(-1)![1]).toBe('GAME_OVER');
});

test('a seat that lost its chips is filled up, and given up when the purse is empty too', () => {
  const [me] = at.members;
  at.advance(3.3);
  at.say(RAISE, { betType: RAISING, bet: at.last(SPEAK).maxBet });
  at.say(FOLD, {});
  me.seat!.chips = 0;
  at.advance(6.5);
  const added = at.last(KorrinProtocol.EVT_SVR_AUTO_ADD_CHIPS);
  expect(added).toEqual({ uid: me.uid, buyin: 4 * at.room.minBuyin });
  expect(me.seat!.chips).toBe(4 * at.room.minBuyin - at.room.blind);

  at.advance(3.3);
  at.say(FOLD, {});
  me.account.chips = 0;
  // nor does a new one help him out
  me.account.level = 100;
  at.advance(6.5);
  expect(me.seat).toBeUndefined();
});
