import { Button, Node, type Point, Skeleton } from '../../engine';
import { roundButton } from '../../kit';
import type { RoomParts } from '../TableDescription';
import type { TableRoom } from '../TableRoom';
import { dealerMagicPanel } from '../talk/DealerMagicPanel';
import { TableDealer } from './TableDealer';

/** On the felt, before her. */
const MAGIC_PANEL: Point = { x: 0, y: 70 };
/** Above the words that call out the hand of who sits beside her, yet on the screen. */
const HEART = { x: 78, y: 46, highest: 294 };

/**
 * The dealer of a betting table. Answers her figure, which the table hides to the shoulders; what she is tapped for
 * lies on the table's own layers: magic emoji, and a heart for tips.
 */
export function tableDealer(
  table: TableRoom,
  parts: RoomParts,
  skeletonPath: string,
  magic = dealerMagicPanel(MAGIC_PANEL),
): Node {
  const { layers, panels } = parts;
  const place = table.dealerPoint!;
  const skeleton = new Skeleton(skeletonPath, { clip: 'eye' });
  const dealer = new TableDealer(table, skeleton);
  const openMagic = new Button({ click: () => panels.show(magic, undefined, false), pressScale: 1 });
  const heart = roundButton({
    name: 'room_heart_btn',
    icon: 'magic/red-heart',
    x: place.x + HEART.x,
    y: Math.min(place.y + HEART.y, HEART.highest),
    click: () => dealer.onHeartClick(),
  });
  heart.node.scale = 0.8;
  layers.operate.addChild(
    new Node({ name: 'dealer_button', ...place, width: 130, height: 100, components: [openMagic] }),
  );
  layers.operate.addChild(heart.node);
  layers.menu.addChild(magic.node);
  return new Node({ name: 'table_dealer', ...place, components: [skeleton, dealer] });
}
