/*
 * Loads the login scene and does nothing more.
 */
import { director } from '../../src/engine';

export const at = 1.5;

export function show(): void {
  director.loadScene('Login');
}
