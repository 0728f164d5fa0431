/*
 * Starts the app and shows a prize of three kinds straight away, with no login.
 */
import { g } from '../../src/core/context';
import { startApp } from '../../src/start/startApp';

export const at = 1;

export function show(): void {
  startApp();
  g.ui.showPrizeView({ chips: 5_000_000, ticket: 5, magic: 12 });
}
