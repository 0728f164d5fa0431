/*
 * Fills a running hundred-player table with talk. The own player goes through sayToTable,
 * showEmojiToTable and throwMagic, while the words of others are emitted as chat broadcasts, told
 * apart by uid.
 */
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import { sayToTable, showEmojiToTable } from '../../src/table/talk/speak';
import { throwMagic } from '../../src/table/talk/throwMagic';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = [0.6, 1.6, 3];

/** Somebody on a chair, the own player and the crowd talk, and throw things at each other and at the dealer. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'korrinHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.run(8);
  // Takes the second of the seated players, so the login response must already hold at least two;
  // reading second.uid would throw otherwise.
  const [, second] = g.korrinHundredLoginResponse!.sitDownPlayers!;
  const { eventCenter } = g;
  sayToTable('Ayo, semoga hoki!');
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid: second!.uid, message: 'Kolom tiga, pasti menang' });
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid: 1, message: 'Halo dari belakang' });
  showEmojiToTable(2);
  await app.tap('room_heart_btn');
  throwMagic(3, second!);
}
