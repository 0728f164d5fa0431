/*
 * Lays the magic emoji out in a grid of two rows over a market background, each playing its boom
 * clip once on top of a portrait. The ids come from MagicInfo.
 */
import { director, display, Node, nearestWidth, Skeleton } from '../../src/engine';
import { picture } from '../../src/kit';
import { MagicInfo } from '../../src/table/talk/MagicInfo';

export const at = 0.6;

/** What all ten magic emoji do to a head, at the same moment. */
export function show(): void {
  const room = picture(nearestWidth('scene/market', display.width), {
    x: display.width / 2,
    y: display.height / 2,
  }).node;
  director.root.addChild(room);
  new MagicInfo().getShowMagicIds().forEach((id, i) => {
    const scene = new Skeleton(`spine/magic/Magic${id}/Magic${id}`, { clip: 'boom', isLooped: false });
    // Five columns a row: index 7 gives column 2, so x is half the width and y is 130. Index 10
    // would cover index 5.
    const seat = new Node({
      name: `seat${id}`,
      x: display.width * (0.1 + (i % 5) * 0.2),
      y: i < 5 ? 430 : 130,
      children: [picture('people/budi', { y: 12, width: 72, height: 72 }), new Node({ components: [scene] })],
    });
    director.root.addChild(seat);
  });
}
