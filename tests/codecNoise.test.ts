/*
 * Feeds every game's codec a long run of random packets and then one well-formed chat line. A
 * codec passes if nothing throws on the way and the line still comes out as exactly one event.
 */
import { expect, test, vi } from 'vitest';
import { g } from '../src/core/context';
import { TableBeanEvent } from '../src/core/events';
import type { GameKey } from '../src/core/games';
import { WSPacket } from '../src/protocol';
import { randomInt, seededRandom } from '../src/shared/random';
import { codecs } from '../src/start/games';
import { startCore } from './harness/startCore';

/** The packet in which a table says something to everybody; most games have the same. */
const broadcasts: Partial<Record<GameKey, number>> = { diceHundred: 0x2012 };

/** What somebody says at a table, as it travels. */
function spoken(line: string): Uint8Array {
  // Three bytes more than the characters: "Halo" gets 7.
  const bytes = new Uint8Array(line.length + 3);
  new WSPacket(bytes).writeString(line);
  return bytes;
}

test.each(codecs().map((codec) => [codec.game, codec]))('the %s codec stands 100,000 random packets', (game, codec) => {
  startCore();
  codec.init();
  const isReady = () => g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: true });
  isReady();
  const random = seededRandom(8);
  for (let i = 0; i < 100_000; i++) {
    // About one packet in fifty takes its command from 0xc000 upwards, the others from 0x2000.
    const command = (random() < 0.02 ? 0xc000 : 0x2000) + randomInt(0, 0x40, random);
    const body = Uint8Array.from({ length: randomInt(0, 40, random) }, () => randomInt(0, 255, random));
    codec.onPacketReceived(command, body);
  }
  isReady();
  // Spied on only now, so neither the noise nor the ready event above is among the counted calls.
  const told = vi.spyOn(g.eventCenter, 'emit');
  codec.onPacketReceived(broadcasts[game] ?? 0xc004, spoken('Halo'));
  expect(told.mock.calls.map(([, message]) => message)).toEqual([{ msg: 'Halo' }]);
});
