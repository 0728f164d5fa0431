/*
 * Sets up quick play for Korrin; the request is a function, so the default table type is read when
 * it is called.
 */
import { g } from '../../core/context';
import { games } from '../../core/games';
import { TableInfo } from '../../table/TableInfo';

/** Quick play at the Korrin game. */
export class KorrinTableInfo extends TableInfo {
  constructor() {
    super(games.korrin, () => ({ tableType: Number(g.user.defaultTableType), autoSit: 1, systemSelect: 1 }));
  }
}

declare module '../../core/context' {
  interface Context {
    korrinTableInfo: KorrinTableInfo;
  }
}
