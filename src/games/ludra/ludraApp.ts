/*
 * Builds the app of the Ludra table, whose table type is read from `g` at each call.
 */
import { g } from '../../core/context';
import { TableApp } from '../../table/TableApp';
import { LudraBeanEvent } from './LudraBeanEvent';

export const ludraApp = (): TableApp =>
  new TableApp({
    game: 'ludra',
    events: LudraBeanEvent,
    assets: 'ludra',
    tableType: () => g._ludraTableType,
  });
