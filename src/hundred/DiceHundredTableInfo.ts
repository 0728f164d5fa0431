/*
 * Tells the table base which game quick play is for and what to ask for.
 */
import { g } from '../core/context';
import { games } from '../core/games';
import { TableInfo } from '../table/TableInfo';

/** Quick play at the hundred-player dice game. */
export class DiceHundredTableInfo extends TableInfo {
  constructor() {
    // The request is a function, so the user's table type and seat setting are read when it is
    // called.
    super(games.diceHundred, () => ({
      tableType: Number(g.user.defaultTableType),
      autoSit: g.user.settingInfo?.autoSeat,
      tid: 0,
    }));
  }
}

declare module '../core/context' {
  interface Context {
    diceHundredTableInfo: DiceHundredTableInfo;
  }
}
