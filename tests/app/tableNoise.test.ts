import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { games } from '../../src/core/games';
import { Label } from '../../src/engine';
import { framePacket, openFrame } from '../../src/protocol';
import { KorrinProtocol } from '../../src/protocol/games/korrin';
import { LudraProtocol } from '../../src/protocol/games/ludra';
import { pick, type Random, randomInt, seededRandom } from '../../src/shared/random';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

interface Message {
  command: number;
  body: Uint8Array;
}

/** Packets that rightly end a visit. */
const FAREWELLS = /LOGOUT|LOGIN_FAIL|HOME_FORE_FAIL/;

/** Cut off, with some bytes changed, at the wrong time, or plain garbage. */
function damaged({ command, body }: Message, commands: number[], random: Random): Message {
  const byte = () => randomInt(0, 255, random);
  const kinds = [
    () => ({ command: pick(commands, random), body: Uint8Array.from({ length: randomInt(0, 60, random) }, byte) }),
    () => ({ command, body: body.slice(0, randomInt(0, body.length, random)) }),
    () => ({ command, body: body.map((value) => (random() < 3 / body.length ? byte() : value)) }),
    () => ({ command, body }),
  ];
  return pick(kinds, random)();
}

const firstName = (name: string) => name.split(' ')[0]!;

const namesShown = (app: World) =>
  app.find('seat_layer').children.flatMap((seat) => {
    if (!seat.active) return [];
    const name = seat.find('userinfo_node/label_name')?.component(Label)?.text;
    return name ? firstName(name) : [];
  });

it.each([
  ['ludra', LudraProtocol],
  ['korrin', KorrinProtocol],
] as const)('a %s table stands damaged packets', { timeout: 180_000 }, async (game, protocol) => {
  const app = await startApp();
  await toTable(app, game, { chips: 100_000_000 });
  const { id } = games[game];
  const random = seededRandom(3);
  const commands = Object.values(protocol).flatMap(({ name, command }) => (FAREWELLS.test(name) ? [] : [command]));

  const heard: Message[] = [];
  const { events } = app.host.sockets.at(-1)!.near;
  const { onMessage } = events;
  events.onMessage = (frame) => {
    const { head, body } = openFrame(frame)!;
    if (head.gameFlag === id && commands.includes(head.cmdCode)) heard.push({ command: head.cmdCode, body });
    onMessage(frame);
  };
  await app.run(20);
  for (let i = 0; i < 3000; i++) {
    const { command, body } = damaged(pick(heard, random), commands, random);
    onMessage(framePacket({ command, link: 1, gameId: id }, body));
    if (i % 20 === 0) await app.run(0.1);
  }

  g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  await app.run(2);
  const { uidAt } = app.operator.world.tables.seatOf(g.user.uid)!;
  const seated = [0, 1, 2, 3, 4, 5, 6].flatMap((seatId) => uidAt(seatId) ?? []);
  const names = seated.map((uid) => app.operator.world.accounts.byUid(uid)!.name).map(firstName);
  expect(namesShown(app).sort()).toEqual(names.sort());
});
