import type { GameDescription } from '../../core/games';
import { display, loader, nearestWidth } from '../../engine';

/** Fetches a game's scene and the pictures that fill it, so that nobody sits in the dark when it opens. */
export function bringRoom({ scene, room, tabletop }: GameDescription): void {
  loader.prepareScene(scene);
  for (const path of [nearestWidth(room, display.width), tabletop]) {
    if (path) loader.preparePicture(path);
  }
}
