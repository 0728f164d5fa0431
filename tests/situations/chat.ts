/*
 * Lets the seated players speak through broadcast events at a running table, then opens the chat
 * panel by its button and, if asked, switches its tab.
 */
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import type { World } from '../harness/World';
import { show as openTable } from './ludraTable';

export const at = 0.4;

const SAID = ['Halo semuanya!', 'Siap kalah?', 'Kali ini aku pasti menang, lihat saja nanti!', 'Wah!', 'Ayo, cepat!'];

/** The chat over a running hand, open at one of its tabs. */
export async function openChat(app: World, tab: number): Promise<void> {
  await openTable(app);
  const players = g.ludraLoginResponse?.sitDownPlayers ?? [];
  SAID.forEach((message, i) => {
    // The index wraps round the seats: with three players the fourth message is the first player's
    // again. At least one has to be seated.
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid: players[i % players.length]!.uid, message });
  });
  await app.tap('room_chat_btn');
  await app.run(0.4);
  // Tab 0 gets no tap; the panel is left as it opened.
  if (tab) await app.tap(`ChatPanel/tab${tab}`);
}

export const show = (app: World): Promise<void> => openChat(app, 0);
