import type { World } from '../harness/World';
import { endHand } from './vindleShowdown';

export const at = 3;

/** A special hand wins at the deal. */
export async function show(app: World): Promise<void> {
  await endHand(
    app,
    0,
    {},
    {
      0: { cards: [0x3e, 0x2e, 0x1e, 0x33, 0x13], cardType: 60 },
      3: { cards: [0x12, 0x14, 0x16, 0x19, 0x1d], cardType: 50 },
    },
  );
}
