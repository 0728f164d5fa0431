import type { GameKey } from '../../core/games';
import { ErrorCode } from '../../protocol/errorCode';
import type { TableDescription, TableSnapshot } from '../../table/TableDescription';
import { KorrinBeanEvent, type KorrinSnapshot } from './KorrinBeanEvent';
import { KorrinTableUIConfig } from './korrinLayout';

/** What tables of Korrin's kind tell the base of all tables. */
export const korrinTable = (game: GameKey): TableDescription => ({
  game,
  events: KorrinBeanEvent,
  layout: KorrinTableUIConfig,
  entry: { chips: (snapshot: TableSnapshot) => (snapshot as KorrinSnapshot).minBuyIn, inList: 'minBuyin' },
  questions: {
    return: 'korrin.dialogLogoutRoom',
    standUp: 'korrin.dialogStandUp',
    switchTable: 'korrin.dialogExchangeTable',
  },
  noChairLeft: ErrorCode.ERR_EXIST,
  settlesFirst: 'seat',
});
