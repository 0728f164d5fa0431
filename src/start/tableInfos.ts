import { g } from '../core/context';
import { games } from '../core/games';
import { LudraTableInfo } from '../games/ludra/LudraTableInfo';
import { VindleTableInfo } from '../games/vindle/VindleTableInfo';
import { TableInfo } from '../table/TableInfo';

const usualTable = () => ({ tableType: Number(g.user.defaultTableType), autoSit: g.user.settingInfo?.autoSeat });
const anyTable = () => ({ ...usualTable(), tid: 0 });

/** Quick play at each game, with what it asks the server for. */
export const tableInfos = (): TableInfos => ({
  ludraTableInfo: new LudraTableInfo(),
  orvelTableInfo: new TableInfo(games.orvel, usualTable),
  korrinTableInfo: new TableInfo(games.korrin, () => ({ ...usualTable(), autoSit: 1, systemSelect: 1 })),
  vindleTableInfo: new VindleTableInfo(),
  korrinHundredTableInfo: new TableInfo(games.korrinHundred, anyTable),
  diceHundredTableInfo: new TableInfo(games.diceHundred, anyTable),
});

interface TableInfos {
  ludraTableInfo: LudraTableInfo;
  orvelTableInfo: TableInfo;
  korrinTableInfo: TableInfo;
  vindleTableInfo: VindleTableInfo;
  korrinHundredTableInfo: TableInfo;
  diceHundredTableInfo: TableInfo;
}

declare module '../core/context' {
  interface Context extends TableInfos {}
}
