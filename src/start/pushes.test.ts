import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../tests/harness/startCore';
import { g } from '../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../core/events';
import type { SceneName } from '../core/games';
import { BroadcastService } from '../core/net/BroadcastService';
import { framePacket, GameProtocol, SVR_SYSTEM_BROADCAST, SVR_SYSTEM_MULTICAST } from '../protocol';
import { broadcasts, multicasts } from './pushes';

let world: ReturnType<typeof startCore>;
let service: BroadcastService;

beforeEach(() => {
  world = startCore();
  service = new BroadcastService(() => {}, { multicasts, broadcasts });
  g.user.uid = 5;
});

function push(message: object | string, packet = SVR_SYSTEM_MULTICAST): void {
  const text = typeof message === 'string' ? message : JSON.stringify(message);
  service.onPacketReceived(packet.command, packet.write({ message: text }));
}

function count(name: Parameters<typeof g.eventCenter.on>[0]): { heard: number } {
  const counter = { heard: 0 };
  g.eventCenter.on(name, () => counter.heard++, counter);
  return counter;
}

test.each([
  [{ chips: 0 }, 0],
  [{ chips: '1200' }, 1200],
  [{ chips: null }, 50],
  [{ chips: 'many' }, 50],
  [{}, 50],
])('after a chips push of %o the player has %i', (members, chips) => {
  const changes = count(DataBeanEvent.EVT_USER_CHIPS_CHANGE);
  g.user.chips = 50;
  push({ type: 0, ...members });
  expect([g.user.chips, changes.heard]).toEqual([chips, 1]);
});

test.each([
  [{ type: '2', task_type: 'zq' }, { taskDaily: { zq: 1 } }, 1],
  [{ type: 2, task_type: 'other' }, {}, 1],
  [{ type: 6, mailType: '2' }, { mail: { friend: 1 } }, 1],
  [{ type: 14, id: 34 }, { activityCenter: 1, lesserBairam: 1 }, 1],
  [{ type: 35 }, { newYearPray: 1 }, 0],
])('%o lights its red dot', (message, lit, announced) => {
  const before = structuredClone(g.user.redDot);
  const announcements = count(LobbyBeanEvent.EVT_REDDOT_BROADCAST);
  push(message);
  const { mail, taskDaily, ...flags } = { mail: {}, taskDaily: {}, ...lit };
  expect(g.user.redDot).toEqual({
    ...before,
    ...flags,
    mail: { ...before.mail, ...mail },
    taskDaily: { ...before.taskDaily, ...taskDaily },
  });
  expect(announcements.heard).toBe(announced);
});

test('a level won on the wheel is told when the wheel has stopped', () => {
  g.isRoulette = true;
  push({ type: 3, lv: '4', gift: { chips: 5 } });
  expect([g.user.level, world.screen.windows]).toEqual([4, []]);
  world.clock.advance(9000);
  expect(world.screen.windows).toEqual(['LevelUpView']);
});

test.each<[SceneName, object, string | undefined]>([
  ['Lobby', { supportChips: '500' }, 'FirstBankRupt'],
  ['Lobby', { supportChips: 0, enableBankruptPaySet: 1 }, 'BankruptFadaView'],
  ['VindleGame', { supportChips: 500 }, undefined],
])('a player who is broke in %s with %o is helped by %s', (scene, members, shown) => {
  g.curScene = scene;
  push({ type: 15, ...members });
  world.clock.advance(1000);
  expect(world.screen.windows).toEqual(shown ? [shown] : []);
});

test('the operator ends a visit to the lobby, but not a hand', () => {
  g.curScene = 'LudraGame';
  push({ type: 1, notice: 'Maintenance' }, SVR_SYSTEM_BROADCAST);
  expect([world.screen.tips, world.screen.dialogs]).toEqual([['Maintenance'], []]);
  g.curScene = 'Lobby';
  push({ type: 1, notice: 'Maintenance' }, SVR_SYSTEM_BROADCAST);
  expect(world.screen.dialogs).toMatchObject([{ content: 'Maintenance', cannotTouchClose: true, cannotClose: true }]);
  world.screen.dialogs[0]!.callback!('confirm');
  expect(g.user.uid).toBe(0);
});

test('new server lists are fetched within half a minute and the broadcast link moves', () => {
  g.user.gameSvr = { zq: [{ ip: 'old', port: 1 }], orvel: [{ ip: 'stays', port: 1 }] };
  const moves = count(LobbyBeanEvent.EVT_BROADCAST_INFO_UPDATE);
  push({ type: 12 }, SVR_SYSTEM_BROADCAST);
  world.clock.advance(30_000);
  const gameSvr = { zq: [{ ip: 'new', port: '2' }] };
  world.host.requests[0]!.reply({ ret: '0', gameSvr, broadcast: { ip: 'moved', port: 3 } });
  expect(g.user.gameSvr).toEqual({ zq: [{ ip: 'new', port: 2 }], orvel: [{ ip: 'stays', port: 1 }] });
  expect([g.user.broadcast, moves.heard]).toEqual([{ ip: 'moved', port: 3 }, 1]);
});

test("an invited friend's name can't bring markup onto the screen", () => {
  push({ type: 40, userType: 1, name: '<size=99>X', prize: '{"chips":5000}', mailId: 3 });
  expect(world.screen.tips[0]).toContain('&lt;size=99');
  expect(world.screen.tips[0]).toContain('5K');
});

test.each(['no json', '[1]', 'null', '{}', '{"type":null}', '{"type":"x"}', '{"type":999}'])(
  'the push %s does nothing',
  (text) => {
    const user = structuredClone(g.user);
    push(text);
    push(text, SVR_SYSTEM_BROADCAST);
    service.onPacketReceived(SVR_SYSTEM_MULTICAST.command, new Uint8Array([0, 90]));
    expect([g.user, world.screen.tips]).toEqual([user, []]);
  },
);

test('a push that names a game in its head is a push all the same', () => {
  g.socketBean.init([{ game: 'ludra', init() {}, removeEvent() {}, onPacketReceived() {} }], {
    multicasts,
    broadcasts,
  });
  const { command, write } = SVR_SYSTEM_MULTICAST;
  const body = write({ message: JSON.stringify({ type: 0, chips: 7 }) });
  g.socketBean.onFrame(framePacket({ command, link: 3, gameId: GameProtocol.LUDRA }, body));
  expect(g.user.chips).toBe(7);
});
