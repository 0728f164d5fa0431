import type { TableDescription } from '../../table/TableDescription';
import { LudraBeanEvent } from './LudraBeanEvent';
import { LudraTableUIConfig } from './ludraLayout';

/** What the table of this game tells the base of all tables. */
export const ludraTable = (): TableDescription => ({
  game: 'ludra',
  events: LudraBeanEvent,
  layout: LudraTableUIConfig(),
  entryInList: 'forbiddenPlayChips',
});
