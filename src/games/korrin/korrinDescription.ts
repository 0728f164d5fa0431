import type { GameKey } from '../../core/games';
import { ErrorCode } from '../../protocol/errorCode';
import type { TableDescription } from '../../table/TableDescription';
import { KorrinBeanEvent } from './KorrinBeanEvent';
import { KorrinTableUIConfig } from './korrinLayout';

/** What tables of Korrin's kind tell the base of all tables. */
export const korrinTable = (game: GameKey): TableDescription => ({
  game,
  events: KorrinBeanEvent,
  layout: KorrinTableUIConfig,
  entryInList: 'minBuyin',
  questions: {
    return: 'korrin.dialogLogoutRoom',
    standUp: 'korrin.dialogStandUp',
    switchTable: 'korrin.dialogExchangeTable',
  },
  noChairLeft: ErrorCode.ERR_EXIST,
  settlesFirst: 'seat',
});
