import { g } from '../../src/core/context';
import { director, display, Node, nearestWidth } from '../../src/engine';
import { picture } from '../../src/kit';
import { startApp } from '../../src/start/startApp';
import { chatPanel } from '../../src/table/talk/chatPanelView';
import type { World } from '../harness/World';

export const at = 0.6;

export function openChat(): void {
  startApp();
  const middle = { x: display.width / 2, y: display.height / 2 };
  director.root.addChild(picture(nearestWidth('scene/market', display.width), middle).node);
  g.curScene = 'LudraGame';
  Object.assign(g.user, { uid: 1, gender: 'm', speaker: 3 });
  const panel = chatPanel();
  director.root.addChild(new Node({ ...middle, children: [panel] }));
  const say = (uid: number, gender: string, message: string) => panel.record.add({ uid, gender, message });
  say(1, 'm', 'Ayo, cepat!');
  say(4, 'f', 'Wah, bagus sekali!');
  say(3, 'm', 'Kali ini aku pasti menang, lihat saja nanti ya teman-teman! <color=#ff0000>Janji</color>');
  say(1, 'm', 'Halo Dewi! Siap kalah?');
  say(2, 'f', 'Halo semuanya, salam kenal!');
  panel.playShowAnim();
}

export async function show(app: World): Promise<void> {
  openChat();
  await app.run(0.4);
}
