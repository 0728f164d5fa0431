import type { GameDescription } from '../../core/games';
import { display, loader, nearestWidth } from '../../engine';

/** One picture of each file that any table opens with, and of those that some have besides. */
const EVERY_TABLE = [
  'table/ring',
  'table/chat',
  'table/menu',
  'table/rewards',
  'emoji/chatEmojiBubble_1',
  'light/beam',
];
const OWN_TABLE: Record<string, readonly string[]> = {
  LudraGame: ['domino_card/tile', 'slot/machine'],
  KorrinGame: ['domino_card/tile'],
};

/**
 * Fetches a game's scene and the pictures that fill it, so that nobody sits in the dark when it opens. For who is on his
 * way there they are unpacked, too, while the table is being called.
 */
export function bringRoom({ scene, room, tabletop }: GameDescription, isOnHisWay: boolean): void {
  loader.prepareScene(scene);
  const filling = [nearestWidth(room, display.width), ...(tabletop ? [tabletop] : [])];
  for (const path of [...filling, ...(OWN_TABLE[scene] ?? []), ...EVERY_TABLE]) {
    if (isOnHisWay) loader.load('picture', path, () => {});
    else loader.preparePicture(path);
  }
}
