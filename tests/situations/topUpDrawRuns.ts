import type { World } from '../harness/World';
import * as draw from './topUpDraw';

export const at = 2.5;

export async function show(app: World): Promise<void> {
  await draw.show(app);
  await app.run(1);
  await app.tap('goBtn');
}
