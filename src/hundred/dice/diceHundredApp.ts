/*
 * Sets up the shared table application with the dice game's name and events.
 */
import { TableApp } from '../../table/TableApp';
import { diceHundredEvents } from './DiceHundredBeanEvent';

export const diceHundredApp = (): TableApp =>
  new TableApp({ game: 'diceHundred', events: diceHundredEvents, tooManyChips: 'table.loginTableFail' });
