import { g } from '../../src/core/context';
import { type GameKey, games } from '../../src/core/games';
import { framePacket, openFrame } from '../../src/protocol';
import { gamePackets } from './gamePackets';
import type { OperatorHost } from './OperatorHost';

/** As a seat's byte it is 255. */
const NO_SEAT = 254;
const UNKNOWN = 0x20f0;
/** What a proxy may leave in the place of the link. */
const GAME_SERVERS_OWN = 77;

/**
 * From now on the operator says everything as one might who was written by others: no time stamps, 255 for no seat, another link, each
 * packet without its last byte and after one that nobody knows; in answers numbers as texts, lists as records, and
 * everything in another order.
 */
export function retellAll(host: OperatorHost): void {
  host.retellFrame = retoldFrames;
  host.retellReply = (text) => (/^[{[]/.test(text) ? JSON.stringify(retoldValue(JSON.parse(text))) : text);
}

function retoldFrames(frame: Uint8Array): Uint8Array[] {
  const { head, body } = openFrame(frame)!;
  const game = (Object.keys(games) as GameKey[]).find((key) => games[key].id === head.gameFlag);
  const packet = game && gamePackets[game].find(({ command }) => command === head.cmdCode);
  if (!packet) return [frame];
  const { uid } = g.user;
  const retold = packet.write(withoutExtras(packet.read(body, uid).record) as never, uid);
  const at = { link: GAME_SERVERS_OWN, gameId: head.gameFlag };
  return [
    framePacket({ command: UNKNOWN, ...at }, body),
    framePacket({ command: head.cmdCode, ...at }, retold.subarray(0, -1)),
  ];
}

function withoutExtras(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((entry) => withoutExtras(entry));
  if (typeof value === 'object' && value !== null) return mapMembers(value, withoutExtras);
  if (/seatId/i.test(name) && value === -1) return NO_SEAT;
  return /timeStamp/i.test(name) ? 0 : value;
}

function retoldValue(value: unknown): unknown {
  if (typeof value === 'object' && value !== null) return mapMembers(value, retoldValue);
  return typeof value === 'number' ? String(value) : value;
}

const mapMembers = (value: object, change: (member: unknown, name: string) => unknown): object =>
  Object.fromEntries(
    Object.entries(value)
      .reverse()
      .map(([name, member]) => [name, change(member, name)]),
  );
