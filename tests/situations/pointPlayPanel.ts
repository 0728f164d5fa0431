/*
 * Reaches the ranking through the activity center's list on the left. The entry is picked by its
 * text, so it does not depend on the order of the list.
 */
import { g } from '../../src/core/context';
import { Label, type Node } from '../../src/engine';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1.5;

/** The ranking in the activity center. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(1);
  g.ui.showWindow('ActCenterView');
  await app.reads('Raja Poin');
  // The text must match exactly; it has to be on screen before the search.
  await app.tap(app.find('left_list_view/content').children.find((item) => labelOf(item) === 'Raja Poin')!);
}

const labelOf = (item: Node): string => item.get('label').component(Label).text;
