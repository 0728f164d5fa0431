/*
 * Runs each Ludra sample both ways: the record must give exactly the bytes, and the bytes exactly
 * the record. The samples cover conditional fields, seats and large numbers, and a separate test
 * reads a snapshot that was cut short.
 */
import { describe, expect, it } from 'vitest';
import { tableTypes } from '../gameFacts';
import { LudraProtocol } from './ludra';

/**
 * A number stands for one byte. A string becomes its length with the closing zero, its characters
 * and that zero: 'k' gives 0, 2, 107, 0 and '' gives 0, 1, 0. This holds for short ASCII strings
 * only, as the high length byte is fixed at 0.
 */
const bytes = (...parts: (number | string)[]) =>
  Uint8Array.from(
    parts.flatMap((part) =>
      typeof part === 'string' ? [0, part.length + 1, ...new TextEncoder().encode(part), 0] : [part],
    ),
  );

/** Bodies as they travel, worked out by hand. */
const samples = {
  'sit down on the first seat': [LudraProtocol.EVT_CLI_SIT_DOWN, { seatId: 0 }, bytes(1)],
  'log in to a table of the server’s choice': [
    LudraProtocol.EVT_CLI_LOGIN,
    { uid: 258, loginKey: 'k', version: '1', processKey: 3, tid: 0, systemSelect: 1, autoSit: 1 },
    bytes(0, 0, 1, 2, 'k', '1', 0, 0, 0, 3, 0, 0, 0, 0, 1, 1),
  ],
  'log in to a kind of table': [
    LudraProtocol.EVT_CLI_LOGIN,
    {
      uid: 1,
      loginKey: '',
      version: '',
      processKey: 3,
      tid: 0,
      systemSelect: 0,
      tableType: tableTypes.LUDRA_DOUBLE,
      classId: 2301,
      autoSit: 0,
    },
    bytes(0, 0, 0, 1, '', '', 0, 0, 0, 3, 0, 0, 0, 0, 0, 23, 0, 0, 8, 253, 0),
  ],
  'the turn of somebody else': [
    LudraProtocol.EVT_BROADCAST_SPEAK,
    { uid: 7, seatId: 3, isSelf: 0, timeStamp: 2 ** 32 + 5 },
    bytes(0, 0, 0, 7, 4, 0, 0, 0, 0, 1, 0, 0, 0, 5),
  ],
  'the own turn': [
    LudraProtocol.EVT_BROADCAST_SPEAK,
    { uid: 7, seatId: 0, isSelf: 1, suggestCardCount: 2, suggestCards: [0x12, 0x66], timeStamp: 0 },
    bytes(0, 0, 0, 7, 1, 1, 2, 0x12, 0x66, 0, 0, 0, 0, 0, 0, 0, 0),
  ],
} as const;

describe('Ludra packets', () => {
  // Larger numbers are split by hand in the samples: 2301 is 8 * 256 + 253, and 2 ** 32 + 5 fills
  // both halves of its eight bytes with 1 and 5.
  it.each(Object.entries(samples))('%s', (_, [packet, record, body]) => {
    expect(packet.write(record as never)).toEqual(body);
    expect(packet.read(body).record).toEqual(record);
  });

  it('an older server’s snapshot ends before the time stamps', () => {
    const whole = LudraProtocol.EVT_SVR_LOGIN_SUCC.write({
      tid: 5,
      players: [],
      timeStamp: 9,
      syncTimeStamp: 9,
    } as never);
    // The two stamps take 8 bytes each. They are the last 16 only because there are no players:
    // passCardCounts would otherwise follow them.
    const { record } = LudraProtocol.EVT_SVR_LOGIN_SUCC.readAnyway(whole.subarray(0, whole.length - 16));
    expect(record).toMatchObject({ tid: 5, timeStamp: 0, syncTimeStamp: 0 });
    expect(record).not.toHaveProperty('outCards');
  });
});
