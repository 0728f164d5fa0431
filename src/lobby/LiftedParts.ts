import type { Node, Point } from '../engine';

/** What the tour has lifted above the darkness; each part stays where it stands on the screen, and knows its place. */
export class LiftedParts {
  private readonly homes = new Map<Node, Point & { parent: Node }>();

  lift(part: Node, overlay: Node | undefined): Node | undefined {
    const { parent, x, y } = part;
    if (!overlay || !parent) return undefined;
    this.homes.set(part, { parent, x, y });
    const place = overlay.from(parent, { x, y });
    part.moveTo(overlay);
    part.setPosition(place.x, place.y);
    return part;
  }

  putBack(part: Node): void {
    const home = this.homes.get(part);
    this.homes.delete(part);
    if (!home) return;
    part.moveTo(home.parent);
    part.setPosition(home.x, home.y);
  }
}
