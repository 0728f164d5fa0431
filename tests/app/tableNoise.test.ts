/*
 * Throws thousands of damaged packets at a running table of each game and checks that the client
 * survives. It first listens to real traffic by wrapping the socket's onMessage, then feeds
 * altered copies into the original handler as if they had come from the operator. In between, the
 * table gets time to run and is checked. At the end a long look away makes it load its state anew,
 * after which it must be in its scene and playable.
 */
import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { type GameKey, games } from '../../src/core/games';
import { framePacket, openFrame } from '../../src/protocol';
import { pick, type Random, randomInt, seededRandom } from '../../src/shared/random';
import { expectLife } from '../harness/expectLife';
import { expectSense } from '../harness/expectSense';
import { gamePackets } from '../harness/gamePackets';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';

interface Message {
  command: number;
  body: Uint8Array;
}

/** Packets that rightly end a visit, or say at which table it goes on. */
const LEADING = /LOGOUT|LOGIN|HOME_FORE_FAIL|CHANGE_TABLE_FAIL/;
/** A snapshot begins with its room and its table. */
const WHERE = 8;

/** Cut off, with some bytes changed, at the wrong time, or plain garbage. */
function damaged({ command, body }: Message, commands: number[], random: Random): Message {
  const byte = () => randomInt(0, 255, random);
  // The first eight bytes stay, so the packet still names its table. Beyond them about three bytes
  // change whatever the length: with 300 bytes each has a chance of 3/300, or one in a hundred.
  const change = (value: number, at: number) => (at >= WHERE && random() < 3 / body.length ? byte() : value);
  const kinds = [
    () => ({ command: pick(commands, random), body: Uint8Array.from({ length: randomInt(0, 60, random) }, byte) }),
    () => ({ command, body: body.slice(0, randomInt(WHERE, body.length, random)) }),
    () => ({ command, body: body.map(change) }),
    () => ({ command, body }),
  ];
  return pick(kinds, random)();
}

it.each(Object.keys(games) as GameKey[])('a table of %s stands damaged packets', { timeout: 180_000 }, async (game) => {
  const app = await startApp();
  await toTable(app, game, { chips: 100_000_000 });
  const { id } = games[game];
  // A fixed seed gives the same row of random draws in each run.
  const random = seededRandom(3);
  // Foreign commands are drawn from this list, without those that would end the visit by right.
  const commands = gamePackets[game].flatMap(({ name, command }) => (LEADING.test(name) ? [] : [command]));

  const heard: Message[] = [];
  let link = 0;
  const { events } = app.host.sockets.at(-1)!.near;
  const { onMessage } = events;
  // Records each frame of this game and passes it on, so the table plays normally meanwhile. The
  // latest link is kept because the forged packets must carry it.
  events.onMessage = (frame) => {
    const { head, body } = openFrame(frame)!;
    if (head.gameFlag === id) heard.push({ command: head.cmdCode, body });
    if (head.gameFlag === id) link = head.link;
    onMessage(frame);
  };
  await app.run(20);
  for (let i = 0; i < 3000; i++) {
    const { command, body } = damaged(pick(heard, random), commands, random);
    // Goes to the original handler and not through the wrapper, so damaged packets don't end up
    // among those heard.
    onMessage(framePacket({ command, link, gameId: id }, body));
    // Over 3000 packets this lets 150 × 0.1 = 15 seconds pass, in which the table works on what it
    // was sent; the sense check comes 15 times.
    if (i % 20 === 0) await app.run(0.1);
    if (i % 200 === 0) expectSense(app);
  }

  // the table is told anew
  await app.lookAway(10);
  await app.run(2);
  expect(g.curScene).toBe(games[game].scene);
  expectLife(app);
});
