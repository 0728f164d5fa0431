import type { World } from '../harness/World';
import * as guide from './exchangeGuide';

export const at = 0.8;

/** He wants the newcomer's chips and is asked whether he means it. */
export async function show(app: World): Promise<void> {
  await guide.show(app);
  await app.run(1);
  await app.tap(app.saying('5M Chip Pemula').parent!.get('exchange_button'));
}
