/*
 * Drives the proxy from both ends: as a client through a socket, and as a service through the
 * links that `EchoGame` collects. The tests check which packets reach which link, how links and
 * sockets end, and that either side hears of an end once. Links are listed in the order they were
 * opened, so `game.links[1]` is the service's end of the second.
 */
import { expect, test } from 'vitest';
import {
  CLI_CLOSE_BACKEND,
  CLI_CONNECT_BACKEND,
  CLI_HEART_BEAT,
  SVR_BACKEND_CLOSE,
  SVR_CONNECT_BACKEND_FAIL,
  SVR_HEART_BEAT,
} from '../../src/protocol';
import type { BackendLink, BackendSession, GameService } from '../contract';
import { BenchGame } from '../testing/BenchGame';
import { startOperator } from '../testing/startOperator';

/** Repeats whatever it hears and notes which links ended. */
class EchoGame extends BenchGame implements GameService {
  readonly links: BackendLink[] = [];
  closings = 0;

  override connect(link?: BackendLink): BackendSession {
    this.links.push(link!);
    return { receive: (command, body) => link!.send(command, body), closed: () => void this.closings++ };
  }
}

function openGame() {
  const game = new EchoGame();
  const { signIn, clock } = startOperator({ games: [game.plugIn] });
  const player = signIn('a');
  // The address comes from the data of the signed-in player, and the tests connect to it.
  const [server] = (player.user['gameSvr'] as { zq: { ip: string; port: number }[] }).zq;
  return { game, clock, server: server!, socket: player.openSocket() };
}

test('a heartbeat comes back as it was', () => {
  const { socket } = openGame();
  socket.send(CLI_HEART_BEAT, { sequence: 9, time: 1_767_000_000_123 });
  const [answer] = socket.received;
  // Link 0: a heartbeat belongs to the whole socket and not to one of its links.
  expect(answer).toMatchObject({ command: SVR_HEART_BEAT.command, link: 0 });
  expect(SVR_HEART_BEAT.read(answer!.body).record).toEqual({ sequence: 9, time: 1_767_000_000_123 });
});

test('packets keep to their link and carry its game', () => {
  const { game, server, socket } = openGame();
  const [one, two] = [socket.link(server), socket.link(server)];
  expect(two.id).not.toBe(one.id);
  // The proxy answers this itself and on link 0, so it appears neither at the game nor in
  // `two.received`.
  two.send(CLI_HEART_BEAT, { sequence: 0, time: 0 });
  game.links[1]!.send(0x2010, new Uint8Array([7]));
  expect(one.received).toEqual([]);
  expect(two.received).toMatchObject([{ command: 0x2010, gameId: 20, body: new Uint8Array([7]) }]);
});

test('an unknown address is refused with the hash of the request', () => {
  const { server, socket } = openGame();
  // The host is right and the port wrong: both have to match.
  socket.send(CLI_CONNECT_BACKEND, { host: server.ip, port: 1, hash: 77 });
  const [refusal] = socket.received;
  expect(refusal!.command).toBe(SVR_CONNECT_BACKEND_FAIL.command);
  expect(SVR_CONNECT_BACKEND_FAIL.read(refusal!.body).record).toMatchObject({ hash: 77 });
});

test('a service hears once of a closed link, and of every link of a lost socket', () => {
  const { game, server, socket } = openGame();
  const first = socket.link(server);
  socket.link(server);
  first.send(CLI_CLOSE_BACKEND, {});
  first.send(CLI_CLOSE_BACKEND, {});
  expect(game.closings).toBe(1);
  // The first link has already been reported, so the lost socket adds one closing and not two.
  socket.drop();
  expect(game.closings).toBe(2);
});

test('the client hears once of a link that the service closes', () => {
  const { game, server, socket } = openGame();
  const line = socket.link(server);
  game.links[0]!.close();
  game.links[0]!.close();
  // Sent after the end, this must not reach the client. Neither may a second notice of the
  // closing.
  game.links[0]!.send(0x2010, new Uint8Array());
  expect(line.received).toMatchObject([{ command: SVR_BACKEND_CLOSE.command }]);
});

test('all link numbers in use: one more link is refused', () => {
  const { server, socket } = openGame();
  // All numbers from 1 to 255. 0 is left out, as it stands for the socket itself.
  const ids = Array.from({ length: 255 }, () => socket.link(server).id);
  expect(new Set(ids).size).toBe(255);
  expect(ids).not.toContain(0);
  socket.send(CLI_CONNECT_BACKEND, { host: server.ip, port: server.port, hash: 1 });
  expect(socket.received.at(-1)!.command).toBe(SVR_CONNECT_BACKEND_FAIL.command);
});

test('bytes that are no packet change nothing', () => {
  const { server, socket } = openGame();
  const line = socket.link(server);
  for (const length of [0, 3, 15, 16, 40]) socket.sendBytes(new Uint8Array(length).fill(0xff));
  // An answer to this shows that the socket has outlived the senseless bytes.
  line.send(CLI_HEART_BEAT, { sequence: 1, time: 1 });
  expect(socket.received.at(-1)!.command).toBe(SVR_HEART_BEAT.command);
});

test('a phone that vanished without a word is given up, one that speaks is not', () => {
  const { game, clock, server, socket } = openGame();
  socket.link(server);
  // A minute between heartbeats stays below the 90 seconds of silence that are allowed.
  for (let minute = 0; minute < 5; minute++) {
    clock.advance(60_000);
    socket.send(CLI_HEART_BEAT, { sequence: minute, time: 0 });
  }
  expect([game.closings, socket.isClosed]).toEqual([0, false]);
  // The last word came at 300 seconds, and checks run every 45. Those at 315 and 360 find too
  // little silence; the one at 405 finds 105 seconds and gives up.
  clock.advance(150_000);
  expect([game.closings, socket.isClosed]).toEqual([1, true]);
});
