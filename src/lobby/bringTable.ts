import { g } from '../core/context';
import { games } from '../core/games';
import { bringRoom } from '../shell/loading/bringRoom';
import { soundsOf } from '../shell/sound/soundsOf';

/** Fetches the table that most players go to, while they look around in the lobby. */
export function bringTable(): void {
  const game = g.packageConf.edition ?? 'ludra';
  bringRoom(games[game], false);
  g.audio.prepare(['SCENE_SWITCH', 'SHOW_PRIZE', ...soundsOf[game]]);
  g.audio.keepAll();
}
