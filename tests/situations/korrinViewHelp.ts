/*
 * Puts the panel of hand names over the bare betting table. The panel sits in a node at the middle
 * of the display, and is attached before its show animation starts.
 */
import { director, display, Node } from '../../src/engine';
import { korrinCardTypeHelpPanel } from '../../src/games/korrin/KorrinCardTypeHelpPanel';
import type { World } from '../harness/World';
import { openBets } from './korrinViewRaise';

export const at = 0.5;

/** The names of the hands beside the table. */
export async function show(app: World): Promise<void> {
  await openBets(app);
  const panel = korrinCardTypeHelpPanel();
  director.root.addChild(new Node({ x: display.width / 2, y: display.height / 2, children: [panel] }));
  panel.playShowAnim();
}
