/*
 * Fills a dice table with speech eight seconds after arrival: the player's own line goes through
 * `sayToTable`, the others' lines are emitted as chat broadcasts.
 */
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import { sayToTable } from '../../src/table/talk/speak';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = [0.6, 3];

/** Everybody at the dice table talks at once. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'diceHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.run(8);
  sayToTable('Ayo, semoga hoki!');
  const say = (uid: number, message: string) =>
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid, message });
  // Each seated uid gets the same line in one go, so the bubbles have to share the table at the
  // same moment.
  for (const { uid } of g.diceHundredLoginResponse!.sitDownPlayers!) say(uid, 'Kolom tiga, pasti menang');
  say(1, 'Halo dari belakang');
  await app.tap('room_heart_btn');
}
