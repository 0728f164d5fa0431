import { g } from '../../src/core/context';
import { Label, type Node } from '../../src/engine';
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

export const tilesBelow = (app: World, name: string): DominoCard[] =>
  app.find(name).children.flatMap((node) => node.getComponent(DominoCard) ?? []);

/** What a player reads off the table, without what moves or counts down. */
export function readLudra(app: World) {
  const at = ({ node, value }: DominoCard) => `${value.toString(16)} ${Math.round(node.x)} ${Math.round(node.y)}`;
  const { active, x, y } = app.find('dealer_icon');
  return {
    banker: active && [Math.round(x), Math.round(y)],
    hand: tilesBelow(app, 'handCards').map(at),
    chain: tilesBelow(app, 'outCards').map(at).sort(),
    seats: app.find('seat_layer').children.flatMap((seat) => (seat.name.startsWith('seat') ? readSeat(seat) : [])),
  };
}

/** Place, name, chips and whether he is out. */
function readSeat(seat: Node): string {
  const read = (name: string) => seat.find(name)?.component(Label).text;
  const isOut = seat.find('userinfo_node/head/head_node/seat_cover')?.active;
  return [
    Math.round(seat.x),
    Math.round(seat.y),
    read('userinfo_node/label_name'),
    read('userinfo_node/label_chips'),
    isOut && 'out',
  ].join();
}
