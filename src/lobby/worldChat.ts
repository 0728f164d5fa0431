import { g } from '../core/context';
import { director, loader } from '../engine';

const CHAT_Z = 100;

/** The world chat comes once with every sign-in and stays, above the display's edge, through all scenes. */
export function callWorldChat(): void {
  if (g.hasWorldChat) return;
  g.hasWorldChat = 1;
  loader.load('prefab', 'prefabs/world', (prefab) => {
    if (!prefab || !g.hasWorldChat) return;
    director.addPersistent(prefab.create(), CHAT_Z);
  });
}
