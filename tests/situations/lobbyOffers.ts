import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 2.2;

/** Everything that the operator offers at once. */
export function show(app: World): Promise<void> {
  return openLobby(app, {});
}
