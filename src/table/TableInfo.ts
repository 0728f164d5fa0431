import { g } from '../core/context';
import type { GameDescription } from '../core/games';
import type { EnterRecord } from '../core/records';
import { pick } from '../shared/random';
import { type MagicThrow, throwMagic } from './talk/throwMagic';

/** One game as seen from outside its tables: quick play, and what players throw at each other. */
export class TableInfo {
  constructor(
    protected readonly game: GameDescription,
    /** What quick play asks for beside the server. */
    private readonly wish: () => EnterRecord,
  ) {}

  /** `isQuiet` leaves the loading cover away. */
  playNow(isQuiet = false): void {
    const servers = g.user.gameSvr[this.game.serverKey] ?? [];
    if (servers.length === 0) {
      g.log('no servers for', this.game.serverKey);
      return;
    }
    if (!isQuiet) g.ui.showSceneLoading({ isEnterGameScene: true });
    const { ip, port } = pick(servers);
    g.eventCenter.emit(this.game.enterEvent, { ip, port, ...this.wish() });
  }

  sendMagic(magic: MagicThrow): void {
    throwMagic(this.game.serverKey, magic);
  }
}
