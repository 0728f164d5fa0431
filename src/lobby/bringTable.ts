import { g } from '../core/context';
import { byEdition } from '../core/editions/byEdition';
import { games } from '../core/games';
import { display, loader, nearestWidth } from '../engine';
import { soundsOf } from '../shell/sound/soundsOf';

/** One picture of each file that any table opens with, and of those that the edition's own table has besides. */
const EVERY_TABLE = [
  'table/ring',
  'table/chat',
  'table/menu',
  'table/rewards',
  'emoji/chatEmojiBubble_1',
  'light/beam',
];
const OWN_TABLE = {
  ludra: { room: 'scene/ludra', others: ['domino_card/tile', 'slot/machine'] },
  korrin: { room: 'scene/room-korrin', others: ['domino_card/tile', 'scene/table-korrin'] },
  vindle: { room: 'scene/vindle', others: [] },
  orvel: { room: 'scene/room-orvel', others: ['scene/table-orvel'] },
};

/** Fetches the table that most players go to, while they look around in the lobby. */
export function bringTable(): void {
  const { room, others } = byEdition(OWN_TABLE);
  const game = g.packageConf.edition ?? 'ludra';
  loader.prepareScene(games[game].scene);
  g.audio.prepare(['SCENE_SWITCH', 'SHOW_PRIZE', ...soundsOf[game]]);
  for (const path of [nearestWidth(room, display.width), ...others, ...EVERY_TABLE]) {
    loader.load('picture', path, () => {});
  }
  g.audio.keepAll();
}
