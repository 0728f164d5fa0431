/*
 * Folds the running hand and steps on until the next one is announced.
 */
import { g } from '../../src/core/context';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import type { World } from '../harness/World';
import { show as play } from './orvelPlay';

export const at = 0.9;

/** A new hand begins: blinds and two cards for everybody. */
export async function show(app: World): Promise<void> {
  await play(app);
  await app.tap('btn_fold');
  let hasBegun = false;
  g.eventCenter.on(
    OrvelBeanEvent.EVT_BROADCAST_GAME_START,
    () => {
      hasBegun = true;
    },
    app,
  );
  // Steps of 0.05 keep the stop close to the event, so the deal is caught near its beginning.
  while (!hasBegun) await app.run(0.05);
}
