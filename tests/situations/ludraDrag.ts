import { touchInput } from '../../src/engine';
import { playableTiles } from '../harness/ludraPlayer';
import type { World } from '../harness/World';
import { show as showMid } from './ludraMid';

export const at = 0.3;

const FINGER = 1;

/** A tile is held over the table: the places where it fits shine, the nearer one shows it. */
export async function show(app: World): Promise<void> {
  await showMid(app);
  await app.run(0.5);
  const tile = playableTiles(app)[0]!;
  const { x, y } = tile.toWorld();
  touchInput.begin(FINGER, x, y);
  for (let step = 1; step <= 10; step++) {
    touchInput.move(FINGER, x + step * 6, y + step * 16);
    await app.run(0.02);
  }
}
