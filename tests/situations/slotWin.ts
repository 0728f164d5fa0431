import type { World } from '../harness/World';
import * as orvelPlay from './orvelPlay';

export const at = 5;

/** The machine pays a hundred times the bet, beside a betting table. */
export async function show(app: World): Promise<void> {
  await orvelPlay.show(app);
  await app.tap('slot_push');
  await app.run(0.5);
  app.host.answer('slots/start', { ret: 0, slots: ['GGG'], odds: 100, winChips: 50_000_000 });
  await app.tap('shake');
}
