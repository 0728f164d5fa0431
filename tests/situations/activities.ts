import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { playSomeHands } from './tasks';

export const at = 1;

/** The activity center with the tab of that name open. */
export async function openActivity(app: World, name: string, hands = 6): Promise<void> {
  await playSomeHands(app, hands);
  g.ui.showWindow('ActCenterView');
  await app.reads(name);
  await app.run(0.5);
  await app.tap(app.saying(name));
}

/** Of the open activity center, a tab that has to be scrolled to. */
export async function openLowerActivity(app: World, name: string): Promise<void> {
  await app.drag('left_list_view', 0, 400);
  await app.run(1);
  await app.tap(app.saying(name));
}

export const show = (app: World): Promise<void> => openActivity(app, 'Bonus Main');
