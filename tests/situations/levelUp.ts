/*
 * Starts the app and shows the level-up view for level 13.
 */
import { g } from '../../src/core/context';
import { startApp } from '../../src/start/startApp';

export const at = 1.7;

export function show(): void {
  startApp();
  g.user.level = 13;
  g.ui.showLevelUpView({ chips: 60_000 });
}
