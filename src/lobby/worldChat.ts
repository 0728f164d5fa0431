import { g } from '../core/context';
import { director, display, loader } from '../engine';

const PLACE_ABOVE = 657;
const CHAT_Z = 100;

/** The world chat comes once with every sign-in and stays, above the display's edge, through all scenes. */
export function callWorldChat(): void {
  if (g.hasWorldChat) return;
  g.hasWorldChat = 1;
  loader.load('prefab', 'prefabs/world', (prefab) => {
    if (!prefab || !g.hasWorldChat) return;
    const chat = prefab.create();
    chat.setPosition(display.width / 2, display.height / 2 + PLACE_ABOVE);
    director.addPersistent(chat, CHAT_Z);
  });
}
