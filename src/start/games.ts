import { g } from '../core/context';
import type { GameCodec } from '../core/net/GameCodec';
import { KorrinBeanEvent } from '../games/korrin/KorrinBeanEvent';
import { korrinCodec } from '../games/korrin/korrinCodec';
import { LudraBeanEvent } from '../games/ludra/LudraBeanEvent';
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
import type { RoadDescription } from '../table/road/TableRoad';

const hundred = { tooManyChips: 'table.loginTableFail', tellsLeastChips: true } as const;

/** The games that can be played, each with what is its own on the way to its tables. */
export const roads: readonly RoadDescription[] = [
  { game: 'ludra', events: LudraBeanEvent, assets: 'ludra', tableType: () => g._ludraTableType },
  { game: 'korrin', events: KorrinBeanEvent },
  { game: 'orvel', events: OrvelBeanEvent },
  {
    game: 'vindle',
    events: vindleTableEvents,
    assets: 'vindle',
    tableType: ({ tableType }) => tableType || VindleRoomDef.TableType.VINDLE_NORMAL,
    tooManyChips: 'table.tooMuchChipsKicked',
    explainLogout: explainVindleLogout,
  },
  { game: 'korrinHundred', events: korrinHundredEvents, ...hundred },
  { game: 'diceHundred', events: diceHundredEvents, ...hundred },
];

/** Each game's way of speaking to its tables. */
export function codecs(): GameCodec[] {
  return [ludraCodec(), korrinCodec(), orvelCodec(), vindleCodec(), korrinHundredCodec(), diceHundredCodec()];
}
