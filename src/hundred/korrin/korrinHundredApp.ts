/*
 * Sets up the shared `TableApp` for Korrin, with the events under their shared names.
 */
import { TableApp } from '../../table/TableApp';
import { korrinHundredEvents } from './KorrinHundredBeanEvent';

export const korrinHundredApp = (): TableApp =>
  new TableApp({ game: 'korrinHundred', events: korrinHundredEvents, tooManyChips: 'table.loginTableFail' });
