import { g } from '../../core/context';
import { ErrorCode } from '../../protocol/errorCode';
import type { TableDescription, TableSnapshot } from '../../table/TableDescription';
import { KorrinBeanEvent, type KorrinSnapshot } from './KorrinBeanEvent';
import { KorrinTableUIConfig } from './korrinLayout';

/** What the table of this game tells the base of all tables. */
export const korrinTable = (): TableDescription => ({
  game: 'korrin',
  events: KorrinBeanEvent,
  layout: KorrinTableUIConfig,
  entryChips: (snapshot: TableSnapshot) => (snapshot as KorrinSnapshot).minBuyIn,
  roomEntry: 'minBuyin',
  questions: {
    return: 'korrin.dialogLogoutRoom',
    standUp: 'korrin.dialogStandUp',
    switchTable: 'korrin.dialogExchangeTable',
  },
  noChairLeft: ErrorCode.ERR_EXIST,
  settlesFirst: 'seat',
  playNow: () => g.korrinTableInfo.playNow(),
});
