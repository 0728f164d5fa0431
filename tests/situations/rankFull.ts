/*
 * Replaces the server's ranking with 60 made-up rows, then opens it as usual.
 */
import type { World } from '../harness/World';
import { show as showRank } from './rank';

export const at = 1;

/** Long names and huge amounts, and the own place far down. */
export async function show(app: World): Promise<void> {
  const names = ['Raden Mas Kertanegara Wijaya', 'WWWWWWWWWWWWWWWWWWWW', 'Ni Luh Putu Ayu Kartika Dewi'];
  // Values fall with the place, from 999,990,000,000,000 to 16,666,500,000,000.
  const data = Array.from({ length: 60 }, (_, i) => ({
    uid: i + 1,
    name: names[i % names.length],
    gender: i % 2 ? 'f' : 'm',
    value: 999_990_000_000_000 / (i + 1),
    status: i % 4,
  }));
  // Must come before showRank, which opens the window that asks for the list.
  app.host.answer('rank/list', { ret: 0, data, my_info: { rank: 1_234_567, value: 12 } });
  await showRank(app);
}
