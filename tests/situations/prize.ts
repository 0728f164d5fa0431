import { g } from '../../src/core/context';
import { startApp } from '../../src/start/startApp';

export const at = 1;

export function show(): void {
  startApp();
  g.ui.showPrizeView({ chips: 20000, ticket: 5, magic: 12 });
}
