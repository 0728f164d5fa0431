import { g } from '../../core/context';
import { games } from '../../core/games';
import { TableInfo } from '../../table/TableInfo';

/** Quick play at the Orvel game. */
export class OrvelTableInfo extends TableInfo {
  constructor() {
    super(games.orvel, () => ({
      tableType: Number(g.user.defaultTableType),
      autoSit: g.user.settingInfo?.autoSeat,
    }));
  }
}

declare module '../../core/context' {
  interface Context {
    orvelTableInfo: OrvelTableInfo;
  }
}
