import { g } from '../core/context';
import { type GameKey, games } from '../core/games';
import type { GameCodec } from '../core/net/GameCodec';
import { KorrinBeanEvent } from '../games/korrin/KorrinBeanEvent';
import { korrinCodec } from '../games/korrin/korrinCodec';
import { LudraBeanEvent } from '../games/ludra/LudraBeanEvent';
import { LudraTableInfo } from '../games/ludra/LudraTableInfo';
import { ludraCodec } from '../games/ludra/ludraCodec';
import { OrvelBeanEvent } from '../games/orvel/OrvelBeanEvent';
import { orvelCodec } from '../games/orvel/orvelCodec';
import { explainVindleLogout } from '../games/vindle/VindleApp';
import { vindleTableEvents } from '../games/vindle/VindleBeanEvent';
import { vindleCodec } from '../games/vindle/vindleCodec';
import { diceHundredEvents } from '../hundred/dice/DiceHundredBeanEvent';
import { diceHundredCodec } from '../hundred/dice/diceHundredCodec';
import { korrinHundredEvents } from '../hundred/korrin/KorrinHundredBeanEvent';
import { korrinHundredCodec } from '../hundred/korrin/korrinHundredCodec';
import { VindleRoomDef } from '../protocol/games/vindleCodes';
import type { RoadDescription } from '../table/road/RoadDescription';
import { TableInfo } from '../table/TableInfo';

/** A game as this app plays it. */
interface PlayedGame extends Omit<RoadDescription, 'game'> {
  /** Its way of speaking to its tables. */
  codec(game: GameKey): GameCodec;
  /** Quick play, with what it asks the server for. */
  tableInfo(): TableInfo;
}

const { VINDLE_NORMAL, VINDLE_ODDS } = VindleRoomDef.TableType;

const usualTable = () => ({ tableType: Number(g.user.defaultTableType), autoSit: g.user.settingInfo?.autoSeat });
const anyTable = () => ({ ...usualTable(), tid: 0 });

/** To the kind of table where he was last, at first to one with odds; who can't pay there is led to a normal one. */
const vindleTable = () => {
  const tableType = g._vindleTableType || VINDLE_ODDS;
  return { tableType, instead: tableType === VINDLE_NORMAL ? undefined : { tableType: VINDLE_NORMAL } };
};

const hundred = { tooManyChips: 'table.loginTableFail', tellsLeastChips: true, goesOnUntold: true } as const;

/** A row for each game that can be played. */
const playedGames: Record<GameKey, PlayedGame> = {
  ludra: {
    events: LudraBeanEvent,
    codec: ludraCodec,
    tableInfo: () => new LudraTableInfo(),
    assets: 'ludra',
    tableType: () => g._ludraTableType,
  },
  korrin: {
    events: KorrinBeanEvent,
    codec: korrinCodec,
    tableInfo: () => new TableInfo(games.korrin, () => ({ ...usualTable(), autoSit: 1, systemSelect: 1 })),
  },
  orvel: {
    events: OrvelBeanEvent,
    codec: orvelCodec,
    tableInfo: () => new TableInfo(games.orvel, usualTable),
  },
  vindle: {
    events: vindleTableEvents,
    codec: vindleCodec,
    tableInfo: () => new TableInfo(games.vindle, vindleTable),
    assets: 'vindle',
    tableType: ({ tableType }) => tableType || VINDLE_NORMAL,
    tooManyChips: 'table.tooMuchChipsKicked',
    explainLogout: explainVindleLogout,
  },
  korrinHundred: {
    events: korrinHundredEvents,
    codec: korrinHundredCodec,
    tableInfo: () => new TableInfo(games.korrinHundred, anyTable),
    ...hundred,
  },
  diceHundred: {
    events: diceHundredEvents,
    codec: diceHundredCodec,
    tableInfo: () => new TableInfo(games.diceHundred, anyTable),
    ...hundred,
  },
};

const rows = Object.entries(playedGames) as [GameKey, PlayedGame][];

export const roads: readonly RoadDescription[] = rows.map(([game, row]) => ({ game, ...row }));

export const codecs = (): GameCodec[] => rows.map(([game, { codec }]) => codec(game));

export const tableInfos = () => Object.fromEntries(rows.map(([game, row]) => [`${game}TableInfo`, row.tableInfo()]));

type TableInfos = {
  [Key in GameKey as `${Key}TableInfo`]: Key extends 'ludra' ? LudraTableInfo : TableInfo;
};

declare module '../core/context' {
  interface Context extends TableInfos {}
}
