/**
 * Packets as tables of their fields. The client's reader and writer and the server's opposite halves all come from the
 * one table, and so do the types:
 *
 *   export const GameStart = packet('GameStart', 0x2010, {
 *     handId: text,
 *     bankerSeatId: seat,                                    // 1-based on the wire, 0-based here
 *     pot: u64,
 *     playerCount: count,                                    // the writer takes it from `players`
 *     players: list('playerCount', {
 *       uid: u32,
 *       cardCount: count,
 *       isSelf: u8,
 *       cards: when('isSelf', 1, list('cardCount', u8)),     // conditions nest: when('a', 1, when('b', [2, 3], ...))
 *     }),
 *     suggest: whenOwn('uid', counted(u8)),                  // only in the packet to that player; count in front
 *   });
 *   type GameStart = PacketRecord<typeof GameStart>;
 *
 *   const { record, problem } = GameStart.read(body, g.user.uid);
 *   if (record) show(record.players); else g.warn(problem);
 *   const body = GameStart.write({ handId: 'a7', ... }, receiverUid);
 *
 * Neither half throws. `read` is for what strangers ask: a body that doesn't fit its table gives a `problem` and no record.
 * `readAnyway` is for what operators tell: it goes on as far as the body does, and what is missing is 0 or empty. Bytes
 * behind the last field are passed over, and numbers too wide for their field keep their low bytes.
 */
import { type FieldTable, type RecordOf, record, Scope, type WrittenRecordOf } from './fields';
import { PACKET_HEAD_LENGTH, type PacketHead, WSPacket } from './WSPacket';

export interface Packet<Read = unknown, Written = Read> {
  readonly name: string;
  readonly command: number;
  /** `receiver` is the uid of the player the packet was sent to; only tables with `whenOwn` need it. */
  read(body: Uint8Array, receiver?: number): Reading<Read>;
  readAnyway(body: Uint8Array, receiver?: number): { record: Read; problem?: string };
  /** The body alone; `framePacket` puts the head in front. */
  write(record: Written, receiver?: number): Uint8Array;
}

export type Reading<T> = { record: T; problem?: undefined } | { record?: undefined; problem: string };

export type PacketRecord<P> = P extends Packet<infer Read, never> ? Read : never;

export function packet<T extends FieldTable>(
  name: string,
  command: number,
  table: T,
): Packet<RecordOf<T>, WrittenRecordOf<T>> {
  const body = record(table);
  const readAnyway = (bytes: Uint8Array, receiver = 0) => {
    const scope = new Scope({}, receiver);
    const found = body.read(new WSPacket(bytes), scope);
    return { record: found, problem: scope.problem && `${name}: ${scope.problem} (${bytes.length} bytes)` };
  };
  return {
    name,
    command,
    readAnyway,
    read(bytes, receiver) {
      const { record, problem } = readAnyway(bytes, receiver);
      return problem ? { problem } : { record };
    },
    write(values, receiver = 0) {
      const to = new WSPacket();
      body.write(to, values, new Scope({}, receiver));
      return to.written();
    },
  };
}

/** The frame that travels: head and body. */
export function framePacket(head: { command: number; link?: number; gameId?: number }, body?: Uint8Array): Uint8Array {
  const length = body?.length ?? 0;
  const frame = new Uint8Array(PACKET_HEAD_LENGTH + length);
  new WSPacket(frame).setHead({
    cmdCode: head.command,
    link: head.link,
    gameFlag: head.gameId,
    packLength: length,
  });
  if (body) frame.set(body, PACKET_HEAD_LENGTH);
  return frame;
}

/** Takes a frame apart; nothing when it is too short to carry a head. */
export function openFrame(frame: Uint8Array): { head: PacketHead; body: Uint8Array } | undefined {
  const head = new WSPacket(frame).getHead();
  return head && { head, body: frame.subarray(PACKET_HEAD_LENGTH) };
}
