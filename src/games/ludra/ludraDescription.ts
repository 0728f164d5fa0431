import type { TableDescription, TableSnapshot } from '../../table/TableDescription';
import { LudraBeanEvent, type LudraTableState } from './LudraBeanEvent';
import { LudraTableUIConfig } from './ludraLayout';

/** What the table of this game tells the base of all tables. */
export const ludraTable = (): TableDescription => ({
  game: 'ludra',
  events: LudraBeanEvent,
  layout: LudraTableUIConfig(),
  entry: { chips: (snapshot: TableSnapshot) => (snapshot as LudraTableState).minBuyIn, inList: 'forbiddenPlayChips' },
});
