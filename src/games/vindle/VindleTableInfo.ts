import { g } from '../../core/context';
import { games } from '../../core/games';
import type { EnterRecord } from '../../core/records';
import { pick } from '../../shared/random';
import { TableInfo } from '../../table/TableInfo';

const USUAL_TYPE = 2;
const RETRY_TYPE = 1;

/** Quick play at the Vindle game. When no table of the wanted kind is free, it tries the other kind once. */
export class VindleTableInfo extends TableInfo {
  constructor() {
    super(games.vindle, () => ({}));
  }

  override playNow(): void {
    const servers = g.user.gameSvr[this.game.serverKey] ?? [];
    if (servers.length === 0) {
      g.log('no servers for', this.game.serverKey);
      return;
    }
    g.ui.showSceneLoading({ isEnterGameScene: true });
    const record: EnterRecord = { ...pick(servers), tableType: g._vindleTableType || USUAL_TYPE };
    g.vindlePlayNowData = record.tableType === RETRY_TYPE ? undefined : record;
    g.eventCenter.emit(this.game.enterEvent, record);
  }
}

declare module '../../core/context' {
  interface Context {
    /** The kind of Vindle table the player chose last. */
    _vindleTableType?: number;
    vindlePlayNowData?: EnterRecord;
  }
}
