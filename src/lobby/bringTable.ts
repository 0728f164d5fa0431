import { g } from '../core/context';
import { byEdition } from '../core/editions/byEdition';
import { games } from '../core/games';
import { loader } from '../engine';
import { bringRoom } from '../shell/loading/bringRoom';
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
  ludra: ['domino_card/tile', 'slot/machine'],
  korrin: ['domino_card/tile'],
  vindle: [],
  orvel: [],
};

/** Fetches the table that most players go to, while they look around in the lobby. */
export function bringTable(): void {
  const game = g.packageConf.edition ?? 'ludra';
  bringRoom(games[game]);
  g.audio.prepare(['SCENE_SWITCH', 'SHOW_PRIZE', ...soundsOf[game]]);
  for (const path of [...byEdition(OWN_TABLE), ...EVERY_TABLE]) {
    loader.preparePicture(path);
  }
  g.audio.keepAll();
}
