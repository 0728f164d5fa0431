import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 3;

/** Somebody says something to everybody. */
export async function show(app: World): Promise<void> {
  await openLobby(app, { speaker: 3 });
  await app.run(2);
  speak(app, 'Dewi Ayu', 'Siapa mau main Ludra bareng? Meja saya masih ada dua kursi!');
}

export function speak(app: World, name: string, msg: string, more: object = {}): void {
  app.operator.world.pushes.toAll(5, { speakerType: 1, uid: 100_042, name, msg, count: 1, ...more });
}
