/*
 * Opens the activity center at the Semarak Lebaran tab, after six hands.
 */
import type { World } from '../harness/World';
import { openActivity } from './activities';

export const at = 1;
export const show = (app: World): Promise<void> => openActivity(app, 'Semarak Lebaran');
