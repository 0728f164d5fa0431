import { g } from '../../core/context';
import { games } from '../../core/games';
import { TableInfo } from '../TableInfo';

/** Quick play and looking for tables at the Ludra game. */
export class LudraTableInfo extends TableInfo {
  constructor() {
    super(games.ludra, () => {
      const tableType = g._ludraTableType ?? 0;
      return { tableType, autoSit: 1, systemSelect: tableType ? 0 : 1 };
    });
  }
}

declare module '../../core/context' {
  interface Context {
    ludraTableInfo: LudraTableInfo;
    /** The kind of Ludra table the player chose last. */
    _ludraTableType?: number;
  }
}
