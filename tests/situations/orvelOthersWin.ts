import type { World } from '../harness/World';
import { showdown } from './orvelShowdown';

export const at = 4.2;

/** A neighbour wins the first pot, somebody at the far side the next. */
export const show = (app: World): Promise<void> => showdown(app, [1, 4]);
