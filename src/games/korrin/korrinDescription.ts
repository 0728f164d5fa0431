import { g } from '../../core/context';
import type { TableDescription, TableSnapshot } from '../../table/TableDescription';
import { KorrinBeanEvent, type KorrinSnapshot } from './KorrinBeanEvent';
import { KorrinTableUIConfig } from './korrinLayout';

/** What the table of this game tells the base of all tables. */
export const korrinTable = (): TableDescription => ({
  game: 'korrin',
  events: KorrinBeanEvent,
  layout: KorrinTableUIConfig(),
  entryChips: (snapshot: TableSnapshot) => (snapshot as KorrinSnapshot).minBuyIn,
  roomEntry: 'minBuyin',
  settlesFirst: 'seat',
  playNow: () => g.korrinTableInfo.playNow(),
});
