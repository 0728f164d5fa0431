import { beforeEach, describe, expect, it } from 'vitest';
import { ErrorCode } from '../../../src/protocol/errorCode';
import { LudraProtocol } from '../../../src/protocol/games/ludra';
import { seededRandom } from '../../../src/shared/random';
import { startOperator, type TestLine, type TestPlayer } from '../../testing/startOperator';
import { ludraGame } from './ludraGame';

const GAME_ID = 20;

let world: ReturnType<typeof startOperator>;

beforeEach(() => {
  world = startOperator({ games: [ludraGame] });
});

function enter(player: TestPlayer, wish: { tid?: number; classId?: number; autoSit?: number } = {}): TestLine {
  const servers = player.user['gameSvr'] as Record<string, { ip: string; port: number }[]>;
  const line = player.openSocket().link(servers['zq']![0]!);
  line.send(
    LudraProtocol.EVT_CLI_LOGIN,
    {
      uid: player.uid,
      loginKey: player.loginKey,
      version: '1',
      processKey: 5,
      tid: wish.tid ?? 0,
      systemSelect: 0,
      tableType: 19,
      classId: wish.classId ?? 1901,
      autoSit: wish.autoSit ?? 1,
    },
    GAME_ID,
  );
  return line;
}

const snapshot = (line: TestLine, player: TestPlayer) =>
  line.records(LudraProtocol.EVT_SVR_LOGIN_SUCC, player.uid).at(-1)!;

const seconds = (count: number) => world.clock.advance(count * 1000);

describe('a Ludra table', () => {
  it('fills with company and begins a hand by itself', () => {
    const ani = world.signIn('ani');
    const line = enter(ani);
    expect(snapshot(line, ani)).toMatchObject({ classId: 1901, players: [{ uid: ani.uid, seatId: 0 }] });
    seconds(15);
    const [start] = line.records(LudraProtocol.EVT_BROADCAST_GAME_START, ani.uid);
    expect(start!.players.length).toBeGreaterThan(1);
    const own = start!.players.filter((player) => player.cards);
    expect(own).toHaveLength(1);
    expect(own[0]).toMatchObject({ uid: ani.uid, cardCount: 7 });
  });

  it('plays for who sleeps, then sends him away; no chip is lost or made', () => {
    const ani = world.signIn('ani');
    const line = enter(ani);
    const { accounts } = world.operator.world;
    const everybody = () => {
      const uids = new Set(
        line
          .records(LudraProtocol.EVT_BROADCAST_SIT_DOWN)
          .map(({ uid }) => uid)
          .concat(ani.uid),
      );
      return [...uids].reduce((sum, uid) => sum + accounts.byUid(uid)!.chips, 0);
    };
    seconds(12);
    const before = everybody();
    const trusts = () => line.records(LudraProtocol.EVT_BROADCAST_TRUST).filter(({ uid }) => uid === ani.uid);
    seconds(60);
    expect(trusts()[0]).toMatchObject({ trustStatus: 1 });
    expect(line.records(LudraProtocol.EVT_BROADCAST_GAME_OVER).length).toBeGreaterThan(0);
    expect(everybody()).toBe(before);
  });

  it('answers a tile that doesn’t fit with a fresh picture of the table', () => {
    const ani = world.signIn('ani');
    const line = enter(ani);
    seconds(9);
    const before = line.records(LudraProtocol.EVT_SVR_LOGIN_SUCC, ani.uid).length;
    line.send(LudraProtocol.EVT_CLI_DISCARD, { card: 0x77, cardPos: 0 }, GAME_ID);
    expect(line.records(LudraProtocol.EVT_SVR_LOGIN_SUCC, ani.uid)).toHaveLength(before + 1);
  });

  it('keeps the seat of who lost the connection, and lets him play on', () => {
    const ani = world.signIn('ani');
    const line = enter(ani);
    seconds(12);
    const { tid, players } = snapshot(line, ani);
    const { seatId } = players.find(({ uid }) => uid === ani.uid)!;
    line.socket.drop();
    seconds(20);
    const again = enter(ani, { tid });
    expect(snapshot(again, ani).players.find(({ uid }) => uid === ani.uid)).toMatchObject({ seatId, trustStatus: 0 });
    again.socket.drop();
    seconds(150);
    expect(ani.post('users/onlineInfo')).not.toHaveProperty('online');
  });

  it('lets a player go in the middle of a hand and plays his tiles to the end', () => {
    const [ani, budi] = [world.signIn('ani'), world.signIn('budi')];
    const first = enter(ani);
    const second = enter(budi);
    seconds(14);
    first.send(LudraProtocol.EVT_CLI_LOGOUT, {}, GAME_ID);
    expect(first.records(LudraProtocol.EVT_BROADCAST_LOGOUT_SUCC)).toMatchObject([{ uid: ani.uid }]);
    expect(second.records(LudraProtocol.EVT_BROADCAST_LOGOUT_SUCC)).toEqual([]);
    expect(enter(ani, { classId: 1902 }).records(LudraProtocol.EVT_SVR_LOGIN_SUCC, ani.uid)).toHaveLength(1);
    seconds(150);
    expect(second.records(LudraProtocol.EVT_BROADCAST_LOGOUT_SUCC).some(({ uid }) => uid === ani.uid)).toBe(true);
  });

  it('brings friends together even where bots sit', () => {
    const [ani, budi] = [world.signIn('ani'), world.signIn('budi')];
    const first = enter(ani);
    seconds(40);
    const second = enter(budi);
    expect(snapshot(second, budi).tid).toBe(snapshot(first, ani).tid);
    seconds(120);
    const seated = second.records(LudraProtocol.EVT_BROADCAST_SIT_DOWN).some(({ uid }) => uid === budi.uid);
    const wasSeatedAtOnce = snapshot(second, budi).players.some(({ uid }) => uid === budi.uid);
    expect(seated || wasSeatedAtOnce).toBe(true);
  });

  it('lets nobody speak as somebody else', () => {
    const ani = world.signIn('ani');
    const line = enter(ani);
    const msg = JSON.stringify({ type: 'user_3', uid: 10000, seatId: 255, chat: 'halo' });
    line.send(LudraProtocol.EVT_USER_TABLE_BROADCAST, { msg }, GAME_ID);
    const [said] = line.records(LudraProtocol.EVT_USER_TABLE_BROADCAST);
    expect(JSON.parse(said!.msg)).toMatchObject({ uid: ani.uid, seatId: 0, chat: 'halo' });
  });

  it('refuses who brings a wrong key', () => {
    const ani = world.signIn('ani');
    (ani.user as Record<string, unknown>)['loginKey'] = 'stolen';
    expect(enter(ani).records(LudraProtocol.EVT_SVR_LOGIN_FAIL)).toMatchObject([
      { errorCode: ErrorCode.ERR_VERIFY_FAIL },
    ]);
  });

  it('stands random packets', () => {
    const ani = world.signIn('ani');
    const line = enter(ani);
    const random = seededRandom(11);
    const commands = Object.values(LudraProtocol).map(({ command }) => command);
    for (let i = 0; i < 20_000; i++) {
      const body = Uint8Array.from({ length: Math.floor(random() * 12) }, () => random() * 256);
      const command = commands[Math.floor(random() * commands.length)]!;
      if (command === LudraProtocol.EVT_CLI_LOGOUT.command) continue;
      line.send({ name: 'noise', command, read: () => ({ problem: '' }), write: () => body }, {}, GAME_ID);
      if (i % 400 === 0) seconds(1);
    }
    const after = enter(ani);
    seconds(90);
    expect(after.records(LudraProtocol.EVT_BROADCAST_GAME_START, ani.uid).length).toBeGreaterThan(0);
  });
});
