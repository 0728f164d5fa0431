/*
 * Shows the chat over a running hand at tab 1.
 */
import type { World } from '../harness/World';
import { openChat } from './chat';

export const at = 0.4;
export const show = (app: World): Promise<void> => openChat(app, 1);
