import { g } from '../../src/core/context';
import type { Node } from '../../src/engine';
import { DominoCard } from '../../src/table/cards/DominoCard';
import type { World } from './World';

/** Own tiles that may be laid now: they shine. */
export function playableTiles(app: World): Node[] {
  const isLit = (card: Node) => card.getChild('face')?.getChild('halo')?.active;
  return app.find('handCards').children.filter((card) => card.component(DominoCard) && isLit(card));
}

/** Waits for a turn with something to lay. False when the hand ends before. */
export async function waitForTurn(app: World): Promise<boolean> {
  const isOver = () => app.visible('total_odds_tips');
  await app.until(() => isOver() || (!g.ui.window.getIsInside() && playableTiles(app).length > 0), 120);
  return !isOver();
}

/** Drags a tile that fits to the middle of the table. */
export async function layTile(app: World, tile = playableTiles(app)[0]!): Promise<void> {
  await app.drag(tile, -tile.x, 60 - tile.y, 0.3);
}
