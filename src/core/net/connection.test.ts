/*
 * Plays the far side of a proxy to check how the client finds, keeps and replaces its connection,
 * and the broadcast and table links that run over it. A test signs in by storing a reply in
 * `g.user` and emitting the login event; the attempts then appear in `world.host.sockets`. Helpers
 * read the client's requests from the frames a socket received and answer them, so a grant or
 * refusal needs an earlier request. Timers run as tests move `world.clock`.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { startCore } from '../../../tests/harness/startCore';
import type { FarSocket } from '../../../tests/harness/TestHost';
import { director, loader, Node } from '../../engine';
import { LudraBeanEvent, type LudraTableState } from '../../games/ludra/LudraBeanEvent';
import {
  CLI_CLOSE_BACKEND,
  CLI_CONNECT_BACKEND,
  CLI_HEART_BEAT,
  CLI_LOGIN_BROADCAST,
  CLI_LOGOUT_BROADCAST,
  framePacket,
  openFrame,
  type Packet,
  SVR_BACKEND_CLOSE,
  SVR_CONNECT_BACKEND_FAIL,
  SVR_CONNECT_BACKEND_SUCCESS,
  SVR_HEART_BEAT,
  SVR_LOGOUT_BROADCAST_SUCCESS,
} from '../../protocol';
import { g } from '../context';
import { LobbyBeanEvent, SocketBeanEvent } from '../events';
import { readUser } from '../user/UserRecord';

const BROADCAST = 'broadcast.test';
const TABLE = 'table.test';

let world: ReturnType<typeof startCore>;
let heard: string[];

// Notes what follows the last underscore of the event name: SUCCESS, CLOSED for the whole
// connection, CLOSE for a single link.
beforeEach(() => {
  world = startCore();
  heard = [];
  for (const name of [
    SocketBeanEvent.EVT_CONNECT_SUCCESS,
    SocketBeanEvent.EVT_CLOSED,
    SocketBeanEvent.EVT_BACKEND_CLOSE,
  ])
    g.eventCenter.on(name, () => heard.push(name.split('_').at(-1)!), heard);
});

/**
 * Ports are texts here, and the record goes through `readUser` as a reply would. It is stored
 * before the event goes out, so that listeners find the servers.
 */
function signIn(proxies = ['ws://a', 'ws://b', 'wss://c'], accelerator: string[] = []): void {
  const servers = (hosts: string[]) => hosts.map((ip) => ({ ip, port: '80' }));
  const reply = { uid: 5, loginKey: 'k', wsproxy: servers(proxies), accelerator: servers(accelerator) };
  g.user = { ...g.user, ...readUser({ ...reply, broadcast: { ip: BROADCAST, port: 9 } }) };
  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGIN_SUCCESS);
}

const opening = () => world.host.sockets.filter(({ state }) => state === 'opening');
const open = () => world.host.sockets.filter(({ state }) => state === 'open');

function seconds(count: number): void {
  world.clock.advance(count * 1000);
}

/** Signs in and lets the first proxy answer. */
function connect(): FarSocket {
  signIn();
  return answer();
}

/**
 * Opens the oldest attempt still pending. With none pending it throws, so a call also checks that
 * the client is trying.
 */
function answer(): FarSocket {
  const socket = opening()[0]!;
  socket.open();
  return socket;
}

/** What a proxy was sent, as records with the link they went over. */
function got<T>(socket: FarSocket, packet: Packet<T, never>): (T & { overLink: number })[] {
  // The command is compared before the body is read, because `packet` can only read bodies of its
  // own kind.
  return socket.received.flatMap((frame) => {
    const { head, body } = openFrame(frame)!;
    return head.cmdCode === packet.command ? [{ ...packet.read(body).record!, overLink: head.link }] : [];
  });
}

const asked = (socket: FarSocket, server: string) =>
  got(socket, CLI_CONNECT_BACKEND).filter(({ host }) => host === server);

function tell<W>(socket: FarSocket, packet: Packet<unknown, W>, record: W, link = 0): void {
  socket.send(framePacket({ command: packet.command, link }, packet.write(record)));
}

/**
 * Answers the latest request for that server by repeating its hash, which ties an answer to its
 * request. `link` is the number that later frames of this link carry in their head.
 */
function grant(socket: FarSocket, server: string, link: number): void {
  tell(socket, SVR_CONNECT_BACKEND_SUCCESS, { link, hash: asked(socket, server).at(-1)!.hash });
}

function refuse(socket: FarSocket, server: string): void {
  tell(socket, SVR_CONNECT_BACKEND_FAIL, { reason: 1, hash: asked(socket, server).at(-1)!.hash });
}

/** Signs in and goes on to a table, whose scene stands already. */
function sitAtTable(): FarSocket {
  g.curScene = 'LudraGame';
  const proxy = connect();
  g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_LUDRA, { ip: TABLE, port: 7 });
  grant(proxy, TABLE, 3);
  g.eventCenter.emit(LudraBeanEvent.EVT_SVR_LOGIN_SUCCESS, { tid: 3, classId: 1 } as LudraTableState);
  return proxy;
}

const provide = (scene: string) =>
  loader.provide('scene', { [scene]: async () => ({ default: { create: () => new Node() } }) });

/** Keeps the connection alive for a while, as a proxy does. */
function stayAlive(socket: FarSocket, forSeconds: number): void {
  // Answers after every five seconds, the rhythm of the client's own heartbeats. One long jump of
  // the clock would pass for silence and cost the connection.
  for (let left = forSeconds; left > 0; left -= 5) {
    seconds(5);
    tell(socket, SVR_HEART_BEAT, { sequence: 0, time: world.clock.now() });
  }
}

describe('getting a connection', () => {
  test('all proxies are tried at once, the first that opens wins, the others are closed', () => {
    signIn(['ws://a', 'ws://b', 'ws://a']);
    expect(
      opening()
        .map(({ address }) => address)
        .sort(),
    ).toEqual(['ws://a:80', 'ws://b:80']);
    // The second attempt wins, so the place in the list gives no advantage. Four seconds later
    // there are still two sockets: the search has ended.
    opening()[1]!.open();
    expect([open().length, opening().length, heard]).toEqual([1, 0, ['SUCCESS']]);
    seconds(4);
    expect(world.host.sockets).toHaveLength(2);
  });

  test('while none answers the alternatives have their turn, and the proxies again', () => {
    signIn(['ws://a'], ['ws://fast']);
    seconds(4);
    expect(world.host.sockets.map(({ address }) => address)).toEqual(['ws://a:80', 'ws://fast:80', 'ws://a:80']);
  });

  test('a proxy that takes eight seconds still gets the connection, also after a loss', () => {
    connect().close();
    seconds(3);
    // This attempt has to outlive eight seconds of further searching. If it were given up sooner,
    // a slow network would never get a connection.
    const slow = opening()[0]!;
    seconds(8);
    slow.open();
    expect(open()).toEqual([slow]);
    expect(g.proxy.connected).toBe(true);
  });

  test('hours without a network leave only the latest attempts behind', () => {
    signIn();
    seconds(3600);
    expect(opening().length).toBeLessThan(20);
  });

  test('an entry without a host is left out', () => {
    signIn(['', 'ws://a']);
    expect(opening().map(({ address }) => address)).toEqual(['ws://a:80']);
  });
});

describe('on a connection', () => {
  test('the broadcast link is opened and signed in to', () => {
    const proxy = connect();
    grant(proxy, BROADCAST, 4);
    expect(got(proxy, CLI_LOGIN_BROADCAST)).toEqual([{ uid: 5, loginKey: 'k', processKey: 77, overLink: 4 }]);
  });

  test('heartbeats count what went unanswered, and any frame is an answer', () => {
    const proxy = connect();
    const delays: number[] = [];
    g.eventCenter.on(LobbyBeanEvent.UPDATA_NETWORK_DELAY, (delay) => delays.push(delay), delays);
    // Beats go out after 5 and 10 seconds. The second finds the first unanswered, which is told as
    // 99999. The answer at second 10 then repeats the time of the first beat, so the delay is
    // 10000 - 5000 = 5000, and the third beat counts from 0 again.
    seconds(10);
    const [first] = got(proxy, CLI_HEART_BEAT);
    tell(proxy, SVR_HEART_BEAT, first!);
    seconds(5);
    expect(got(proxy, CLI_HEART_BEAT).map(({ sequence }) => sequence)).toEqual([0, 1, 0]);
    expect(delays).toEqual([99999, 5000]);
  });

  // The last column is how many seconds the next request may take. A link that lived for ten
  // seconds is asked for again at once; one that was refused, left unanswered or closed right
  // after its grant has up to ten.
  test.each([
    ['refused', (proxy: FarSocket) => refuse(proxy, BROADCAST), 10],
    ['never answered', () => {}, 10],
    ['closed by the far side', (proxy: FarSocket) => closeBroadcast(proxy, 10), 0],
    ['closed as soon as it is open', closeBroadcast, 10],
  ])('a broadcast link that is %s is asked for again', (_, happens, within) => {
    const proxy = connect();
    happens(proxy);
    stayAlive(proxy, within);
    expect(asked(proxy, BROADCAST)).toHaveLength(2);
    grant(proxy, BROADCAST, 8);
    stayAlive(proxy, 60);
    expect(asked(proxy, BROADCAST)).toHaveLength(2);
  });

  // Hoisted, so the table above can name it. Called with the proxy alone, it closes the link the
  // moment it is granted. The second close names a link already gone and must not cause another
  // request.
  function closeBroadcast(proxy: FarSocket, after = 0): void {
    grant(proxy, BROADCAST, 4);
    stayAlive(proxy, after);
    tell(proxy, SVR_BACKEND_CLOSE, {}, 4);
    tell(proxy, SVR_BACKEND_CLOSE, {}, 4);
  }

  test('the answer to an older request of a table link is not taken', () => {
    const proxy = connect();
    g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_GAME, { host: 'old.test', port: 7 });
    g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_GAME, { host: TABLE, port: 7 });
    // A newer request has replaced the one with this hash, so link 1 isn't taken although its
    // grant comes first. Closing then names link 2 alone.
    grant(proxy, 'old.test', 1);
    grant(proxy, TABLE, 2);
    g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
    expect(got(proxy, CLI_CLOSE_BACKEND)).toEqual([{ overLink: 2 }]);
  });
});

describe('a table link', () => {
  test('refused on the way to a table takes the cover away and says so', () => {
    const proxy = connect();
    g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_LUDRA, { ip: TABLE, port: 7 });
    // The hash tells which request was refused: losing the broadcast link says nothing about the
    // way to the table, so the cover stays.
    refuse(proxy, BROADCAST);
    expect(world.screen.isLoading).toBe(true);
    refuse(proxy, TABLE);
    expect(world.screen.isLoading).toBe(false);
    expect(world.screen.tips).toEqual([g.lang.getContent('common.badNetworkForLoging')]);
  });

  test('lost in the middle of a hand is opened again', () => {
    const proxy = sitAtTable();
    tell(proxy, SVR_BACKEND_CLOSE, {}, 3);
    expect(asked(proxy, TABLE)).toHaveLength(2);
    expect(heard).toEqual(['SUCCESS', 'CLOSE']);
  });

  test.each([
    ['refused', (proxy: FarSocket) => refuse(proxy, TABLE)],
    ['closed as soon as it is open', closeTable],
  ])('%s over and over leads back to the lobby, without hurry', async (_, happens) => {
    provide('Lobby');
    const proxy = sitAtTable();
    tell(proxy, SVR_BACKEND_CLOSE, {}, 3);
    // Each round makes the latest request fail and lets five seconds pass. Six requests are made
    // in all: one on sitting down, one right after the loss and four more. The bound of 20 ends
    // the loop should the client never give up.
    for (let failures = 0; !g.isTableToLobby && failures < 20; failures++) {
      happens(proxy);
      stayAlive(proxy, 5);
    }
    expect(asked(proxy, TABLE)).toHaveLength(6);
    while (loader.isBusy) await nextTask();
    expect(director.sceneName).toBe('Lobby');
    expect(world.screen.tips).toEqual([g.lang.getContent('common.badNetworkForLoging')]);
  });
});

function closeTable(proxy: FarSocket): void {
  grant(proxy, TABLE, 9);
  tell(proxy, SVR_BACKEND_CLOSE, {}, 9);
}

describe('a lost connection', () => {
  // Silence takes longer to notice, since heartbeats have to go unanswered first; 18 seconds cover
  // that and the start of a new attempt.
  test.each([
    ['closes', (proxy: FarSocket) => proxy.close(), 3],
    ['fails', (proxy: FarSocket) => proxy.fail(), 3],
    ['falls silent', () => {}, 18],
  ])('that %s is replaced, with the links it had', (_, happens, within) => {
    const old = sitAtTable();
    happens(old);
    seconds(within);
    expect(g.proxy.connected).toBe(false);
    const next = answer();
    expect(heard).toEqual(['SUCCESS', 'CLOSED', 'SUCCESS']);
    expect([asked(next, BROADCAST).length, asked(next, TABLE).length]).toEqual([1, 1]);

    // The old socket has no say any more: neither its end nor a late frame from it may disturb the
    // new connection.
    old.close();
    old.send(framePacket({ command: SVR_BACKEND_CLOSE.command, link: 0 }));
    expect([heard.length, g.proxy.connected]).toEqual([3, true]);
  });

  test('lost again while a new one is being sought, it is still found', () => {
    connect().close();
    seconds(3);
    for (const socket of opening()) socket.fail();
    seconds(2);
    answer();
    expect(g.proxy.connected).toBe(true);
  });

  // After 299 seconds the connection is kept, after 301 it is dropped and sought anew. After two
  // hours the app restarts instead, so no loss is told. Only the two time stamps differ; the clock
  // stands still.
  test.each([
    [299, 0, []],
    [301, 1, []],
    [7200, 0, ['restart']],
  ])('after %i s in the background', (away, losses, calls) => {
    const proxy = connect();
    g.enterBackTime = world.clock.now();
    g.enterForeTime = g.enterBackTime + away * 1000;
    g.eventCenter.emit(LobbyBeanEvent.ENTER_FOREGROUND);
    expect(heard.filter((name) => name === 'CLOSED')).toHaveLength(losses);
    expect(world.host.calls).toEqual(calls);
    if (losses === 0) return;
    seconds(3);
    answer();
    expect([proxy.state, g.proxy.connected]).toEqual(['closed', true]);
  });
});

describe('signing out', () => {
  test('says goodbye on the line that is still open, and nothing follows', () => {
    const proxy = connect();
    grant(proxy, BROADCAST, 4);
    g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
    expect(got(proxy, CLI_LOGOUT_BROADCAST)).toEqual([{ overLink: 4 }]);
    const before = world.host.sockets.length;
    seconds(600);
    expect([open(), world.host.sockets.length, g.user.uid]).toEqual([[], before, 0]);
  });

  test.each(['android', 'web'] as const)('a sign-in on another device ends this one (%s)', (system) => {
    world.host.system = system;
    const proxy = connect();
    tell(proxy, SVR_LOGOUT_BROADCAST_SUCCESS, { errorCode: 1 });
    expect(world.screen.dialogs).toEqual([]);
    tell(proxy, SVR_LOGOUT_BROADCAST_SUCCESS, { errorCode: 2 });
    world.screen.dialogs[0]!.callback!('confirm');
    expect(world.screen.dialogs[0]!.content).toContain('login di tempat lain');
    expect([g.user.uid, proxy.state]).toEqual([0, 'closed']);
  });

  test('two devices with one account take no turns in throwing each other out', () => {
    const proxy = connect();
    grant(proxy, BROADCAST, 4);
    tell(proxy, SVR_LOGOUT_BROADCAST_SUCCESS, { errorCode: 2 });
    tell(proxy, SVR_BACKEND_CLOSE, {}, 4);
    stayAlive(proxy, 10);
    // `grant` answers the latest request, whether or not a new one was sent. Signing in over this
    // link would throw out the other device, which could then do the same in return.
    grant(proxy, BROADCAST, 5);
    expect(got(proxy, CLI_LOGIN_BROADCAST)).toHaveLength(1);
  });

  test('at a table it leads to the sign-in, and no later connection leads back', async () => {
    provide('Login');
    sitAtTable();
    g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
    seconds(1);
    while (loader.isBusy) await nextTask();
    expect(director.sceneName).toBe('Login');
    // Signing in again brings a fresh connection, which must not ask for the table of the former
    // session.
    expect(asked(connect(), TABLE)).toEqual([]);
  });
});
