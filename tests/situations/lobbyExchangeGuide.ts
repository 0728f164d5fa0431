import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 2.2;

/** A player who has just played his first hands is shown the exchange shop. */
export function show(app: World): Promise<void> {
  return openLobby(app, { isPlaying: true, funcSta: { exchange: 1, exchangeGuide: 1, flashSaleSwitch: 1 } });
}
