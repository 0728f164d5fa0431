/*
 * Checks Korrin bodies in both directions: requests are written and compared with hex, server
 * packets are read from hex laid out field by field. The snapshot is also written again and must
 * give the same bytes, which catches a field that is read and then lost.
 */
import { expect, test } from 'vitest';
import { KorrinProtocol } from './korrin';

/**
 * Picks out pairs of digits, so spaces and line breaks between fields don't matter; a text without
 * pairs gives an empty body. The arrow passes base 16 itself, because `from` hands its callback an
 * index as second argument, which parseInt would take for the base.
 */
const bytes = (hex: string) => Uint8Array.from(hex.match(/[0-9a-f]{2}/g) ?? [], (byte) => Number.parseInt(byte, 16));
const hex = (body: Uint8Array) => Buffer.from(body).toString('hex');

test.each([
  [
    'the chosen arrangement',
    KorrinProtocol.EVT_CLI_SYN_ARRANGE_CARD.write({ index: 2, cards: [0x06, 0x15, 0x24, 0x33] }),
    '02 04 06152433',
  ],
  [
    'a login that leaves the table to the server carries no room',
    KorrinProtocol.EVT_CLI_LOGIN.write({
      uid: 258,
      loginKey: 'k',
      version: '1',
      processKey: 7,
      tid: 0,
      systemSelect: 1,
      autoSit: 1,
    }),
    '00000102 0002 6b00 0002 3100 00000007 00000000 01 01',
  ],
])('writes %s', (_name, body, expected) => {
  expect(hex(body)).toBe(expected.replaceAll(' ', ''));
});

test('the snapshot tells each player as much as his state asks for', () => {
  // Five equal amounts stand between maxSeatCount and the banker. Seat byte 03 is read as seat 2,
  // and the closing 0190 is the pot of 400.
  const table = `0000000c 00000065 14 02 07 ${'0000000000000064'.repeat(5)} 03 0a 0c 03 10 0000000000000190`;
  const person = (uid: string) => `000000${uid} 0002 6d00 00000005 0001 00 0001 00 0000 00 00`;
  const chips = '0000000000000064';
  const players = [
    // looking on: nothing after the status
    `${person('01')} 01 ${chips} ${chips} 00`,
    // another player who arranges: bet, count, not self, confirmed
    `${person('02')} 02 ${chips} ${chips} 04 ${chips} 04 00 01`,
    // the own turn: largest and smallest bet, call before check, then the tiles
    `${person('03')} 03 ${chips} ${chips} 03 ${chips} 03 01 0000000000000050 000000000000000a 00 01 061524 00 02 00`,
  ];
  const body = bytes(`${table} 03 ${players.join('')} 01 ${chips} 03 01 03 150624 00 02 00`);

  const { record } = KorrinProtocol.EVT_SVR_LOGIN_SUCC.read(body);
  expect(record).toMatchObject({ bankerSeatId: 2, cardCountDown: 10, speakTime: 12, potChips: 400, potCount: 1 });
  expect(record?.players.map((player) => [player.uid, player.seatId, player.playStatus])).toEqual([
    [1, 0, 0],
    [2, 1, 4],
    [3, 2, 3],
  ]);
  // toMatchObject passes over additional fields, so the absence of the bet needs a check of its
  // own.
  expect(record?.players[0]).not.toHaveProperty('bet');
  expect(record?.players[1]).toMatchObject({ cardCount: 4, isConfirm: 1 });
  expect(record?.players[2]).toMatchObject({ maxBet: 80, minBet: 10, canCall: 0, canCheck: 1, cards: [6, 21, 36] });
  expect(record?.arrangeGroup).toEqual([{ cardCount: 3, cards: [21, 6, 36], cardType: 0, taemA: 2, taemB: 0 }]);
  // The second player has cardCount 4 but no tiles in the record, so writing must keep that count
  // and not make it 0.
  expect(hex(KorrinProtocol.EVT_SVR_LOGIN_SUCC.write(record!))).toBe(hex(body));
});

test('the fourth tile comes with the whole hand, and a loss stays negative', () => {
  const chips = '0000000000000064';
  // The first player's part ends with isSelf 0. The second goes on with 33 as the single tile,
  // then all four tiles, the type and both values.
  const deal = bytes(
    `0c 02 00000001 01 ${chips}${chips} 04 00 00000002 02 ${chips}${chips} 04 01 33 06152433 06 02 07 00`,
  );
  expect(KorrinProtocol.EVT_BROADCAST_DEAL.read(deal).record?.players).toEqual([
    { uid: 1, seatId: 0, seatChips: 100, userChips: 100, cardCount: 4, isSelf: 0 },
    expect.objectContaining({ oneCard: 0x33, cards: [0x06, 0x15, 0x24, 0x33], cardType: 6, taemA: 2, taemB: 7 }),
  ]);

  // ffffffffffffff9c is -100 as a signed 64-bit number. With cardCount 0 the tiles are left out,
  // yet cardType and both taem bytes still follow.
  const over = bytes(
    `${chips} 01 00000001 0001 00 0001 00 01 ${chips}${chips} ffffffffffffff9c 02 00 00 01 00 00
     01 ${chips} 01 00000002 ${chips}`,
  );
  expect(KorrinProtocol.EVT_BROADCAST_GAME_OVER.read(over).record).toMatchObject({
    players: [{ deltaChips: -100, deltaExp: 2, showCards: 0, cardCount: 0, cardType: 1 }],
    pots: [{ potChips: 100, winPlayerCounts: [{ uid: 2, winChips: 100 }] }],
  });
});
