/*
 * Plays on from the own turn by calling until the pots are broadcast.
 */
import { g } from '../../src/core/context';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import type { World } from '../harness/World';
import { show as play } from './orvelPlay';

export const at = 0.9;

/** Bets are collected, three cards turn over. */
export async function show(app: World): Promise<void> {
  await play(app);
  let hasPots = false;
  g.eventCenter.on(
    OrvelBeanEvent.EVT_BROADCAST_POT,
    () => {
      hasPots = true;
    },
    app,
  );
  while (!hasPots) {
    // The turn can come back before the round closes, so each step looks for the buttons again.
    if (app.visible('btn_fold')) await app.tap('btn_call');
    await app.run(0.05);
  }
}
