/*
 * Pins the packet tables down byte by byte: frames and bodies are compared as hex, and one table
 * is written, read back, cut short and mixed with garbage. Deal, deal and dealBytes are the same
 * packet as table, record and hex, so a change to one needs the other two changed with it. The
 * cases lean on the difference between read, which gives a problem and no record, and readAnyway,
 * which fills what is missing.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../shared/random';
import {
  CLI_CONNECT_BACKEND,
  CLI_HEART_BEAT,
  CLI_SET_GAME_ID,
  CLI_TRANSMIT_MULTICAST,
  count,
  counted,
  framePacket,
  GameProtocol,
  i64,
  list,
  openFrame,
  type PacketRecord,
  packet,
  seat,
  seatAmong,
  text,
  u8,
  u16,
  u32,
  u64,
  WSPacket,
  when,
  whenOwn,
} from './index';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex').replace(/../g, '$& ').trim();
/**
 * Spaces are dropped first, so the double spaces that group the fields in dealBytes do no harm.
 */
const bytes = (text: string) => new Uint8Array(Buffer.from(text.replaceAll(' ', ''), 'hex'));

/**
 * The condition on bankerSeatId stands inside a player's row but looks at a field of the table
 * around it. It sees the 0-based seat: the 2 in deal passes `id > 1`, though it travels as 03.
 */
const Deal = packet('Deal', 0x2010, {
  bankerSeatId: seat,
  playerCount: count,
  players: list('playerCount', {
    uid: u32,
    delta: i64,
    cardCount: count,
    isSelf: u8,
    cards: when('isSelf', 1, list('cardCount', u8)),
    hint: when(
      'isSelf',
      1,
      when('bankerSeatId', (id) => id > 1, counted(u8)),
    ),
  }),
  turnOf: u32,
  calls: whenOwn('turnOf', counted({ card: u8 })),
  time: u64,
});

/**
 * The second player has a cardCount of 2 and yet no cards, because isSelf is 0. His delta of 2 **
 * 32 needs the upper four bytes, and the -1 before it checks the sign over all eight.
 */
const deal: PacketRecord<typeof Deal> = {
  bankerSeatId: 2,
  playerCount: 2,
  players: [
    { uid: 7, delta: -1, cardCount: 2, isSelf: 1, cards: [0x12, 0x66], hint: [] },
    { uid: 8, delta: 2 ** 32, cardCount: 2, isSelf: 0 },
  ],
  turnOf: 7,
  calls: [{ card: 0x12 }],
  time: 5,
};
const dealBytes = [
  '03 02',
  '00 00 00 07  ff ff ff ff ff ff ff ff  02 01 12 66 00',
  '00 00 00 08  00 00 00 01 00 00 00 00  02 00',
  '00 00 00 07  01 12',
  '00 00 00 00 00 00 00 05',
].join(' ');

test('frames are laid out byte by byte as the servers expect them', () => {
  // The 00 0c in the head is the body's length of 12: four bytes of sequence and eight of time,
  // whose upper half is 1 and lower half 3.
  const heartbeat = framePacket(CLI_HEART_BEAT, CLI_HEART_BEAT.write({ sequence: 2, time: 2 ** 32 + 3 }));
  expect(hex(heartbeat)).toBe('4b 51 30 02 01 00 00 0c 00 30 30 30 30 30 30 30 00 00 00 02 00 00 00 01 00 00 00 03');
  expect(hex(framePacket({ command: CLI_SET_GAME_ID.command, link: 9, gameId: GameProtocol.LUDRA }))).toBe(
    '4b 51 30 0a 01 09 00 00 14 30 30 30 30 30 30 30',
  );
  // The length in front of a text counts UTF-8 bytes and the closing zero, so one é makes 3.
  expect(hex(CLI_CONNECT_BACKEND.write({ host: 'é', port: 9000, hash: -2 }))).toBe('00 03 c3 a9 00 23 28 ff ff ff fe');
  expect(hex(CLI_TRANSMIT_MULTICAST.write({ uid: 1, userName: '', toUids: [2, 3], message: 'a' }))).toBe(
    '00 00 00 01 00 01 00 00 02 00 00 00 02 00 00 00 03 00 02 61 00',
  );
});

test('a table with counts, conditions and a receiver reads and writes the same bytes', () => {
  expect(hex(Deal.write(deal, 7))).toBe(hex(bytes(dealBytes)));
  expect(Deal.read(bytes(dealBytes), 7)).toEqual({ record: deal });
  // Receiver 8 isn't turnOf, so both halves must skip calls; if only one did, time would not come
  // out as 5.
  const seenByOthers = Deal.read(Deal.write(deal, 8), 8).record;
  expect(seenByOthers).not.toHaveProperty('calls');
  expect(seenByOthers?.time).toBe(5);
});

test('of a body that ends early nobody’s wish is read, and an operator’s news as far as it goes', () => {
  const whole = bytes(dealBytes);
  const told = (length: number) => Deal.readAnyway(whole.subarray(0, length), 7).record;
  for (let length = 0; length < whole.length; length++) {
    const { record, problem } = Deal.read(whole.subarray(0, length), 7);
    expect([record, problem]).toEqual([undefined, expect.stringContaining('Deal')]);
    // Two bytes go to banker and count and 17 to the first player, so his row starts with byte 3
    // and the second with byte 20. One byte of a row is enough to get it listed.
    expect(told(length).players).toHaveLength(length > 19 ? 2 : length > 2 ? 1 : 0);
  }
  // Seven of the eight bytes of time count as none: the number becomes 0, not a part of its value.
  expect(told(whole.length - 1)).toEqual({ ...deal, time: 0 });
  expect(told(0)).toEqual({ bankerSeatId: -1, playerCount: 0, players: [], turnOf: 0, time: 0 });
  // the four bytes that are left of his chips are no count of cards
  expect(told(10).players).toEqual([{ uid: 7, delta: 0, cardCount: 0, isSelf: 0 }]);
});

test('a seat outside the table is none, and no place for a wish', () => {
  const Sit = packet('Sit', 1, { seatId: seatAmong(4) });
  // Seats are 1-based on the wire: 1 becomes 0 and 4 becomes 3, while 0 and whatever is above the
  // table's size become -1.
  expect([0, 1, 4, 5, 255].map((byte) => Sit.readAnyway(Uint8Array.of(byte)).record.seatId)).toEqual([
    -1, 0, 3, -1, -1,
  ]);
  expect(Sit.read(Uint8Array.of(255)).record).toBeUndefined();
});

test('no garbage throws or keeps the reader busy', () => {
  const random = seededRandom(4);
  const Greedy = packet('Greedy', 1, { n: u32, items: list('n', { names: counted(text, u16) }) });
  for (let run = 0; run < 500; run++) {
    const garbage = Uint8Array.from({ length: random() * 60 }, () => random() * 256);
    Deal.read(garbage, 7);
    Greedy.read(garbage);
    openFrame(garbage);
  }
  // The count claims 4294967295 rows, but the body is used up after the first one, whose own count
  // is 0, and there the list has to end.
  expect(Greedy.readAnyway(bytes('ff ff ff ff 00 00')).record.items).toEqual([{ names: [] }]);
});

test.each([
  ['00 04 61 62 63 00', 'abc', 6],
  ['00 01 00', '', 3],
  ['00 00', '', 2],
  ['00 03 ff fe 00', '', 5],
  ['00', '', 0],
])('the text in %s is "%s"', (source, value, cursor) => {
  // The last column is the cursor afterwards. Bytes that are no UTF-8 are still stepped over,
  // while half a length leaves the cursor at 0.
  const reader = new WSPacket(bytes(source));
  expect([reader.readString(), reader.offSet]).toEqual([value, cursor]);
});

test('reading past the end gives no value and keeps the cursor', () => {
  const reader = new WSPacket(bytes('01 02 03'));
  // The order within the array matters: the failed read of four bytes comes first, and the byte
  // read after it proves that nothing was consumed.
  expect([reader.readUnsignedInt(), reader.offSet, reader.readUnsignedByte()]).toEqual([null, 0, 1]);
});
