import { g } from '../core/context';
import { games } from '../core/games';
import { LudraTableInfo } from '../games/ludra/LudraTableInfo';
import { VindleRoomDef } from '../protocol/games/vindleCodes';
import { TableInfo } from '../table/TableInfo';

const { VINDLE_NORMAL, VINDLE_ODDS } = VindleRoomDef.TableType;

const usualTable = () => ({ tableType: Number(g.user.defaultTableType), autoSit: g.user.settingInfo?.autoSeat });
const anyTable = () => ({ ...usualTable(), tid: 0 });

/** To the kind of table where he was last, at first to one with odds; who can't pay there is led to a normal one. */
const vindleTable = () => {
  const tableType = g._vindleTableType || VINDLE_ODDS;
  return { tableType, instead: tableType === VINDLE_NORMAL ? undefined : { tableType: VINDLE_NORMAL } };
};

/** Quick play at each game, with what it asks the server for. */
export const tableInfos = (): TableInfos => ({
  ludraTableInfo: new LudraTableInfo(),
  orvelTableInfo: new TableInfo(games.orvel, usualTable),
  korrinTableInfo: new TableInfo(games.korrin, () => ({ ...usualTable(), autoSit: 1, systemSelect: 1 })),
  vindleTableInfo: new TableInfo(games.vindle, vindleTable),
  korrinHundredTableInfo: new TableInfo(games.korrinHundred, anyTable),
  diceHundredTableInfo: new TableInfo(games.diceHundred, anyTable),
});

interface TableInfos {
  ludraTableInfo: LudraTableInfo;
  orvelTableInfo: TableInfo;
  korrinTableInfo: TableInfo;
  vindleTableInfo: TableInfo;
  korrinHundredTableInfo: TableInfo;
  diceHundredTableInfo: TableInfo;
}

declare module '../core/context' {
  interface Context extends TableInfos {}
}
