/*
 * Reuses the staging of ludraResult with the lost record and the double-field flag set.
 */
import type { World } from '../harness/World';
import { result, showResult } from './ludraResult';

export const at = 1;
export const show = (app: World): Promise<void> => showResult(app, result(false), true);
