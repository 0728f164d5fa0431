/*
 * Makes the table app for Korrin with its events.
 */
import { TableApp } from '../../table/TableApp';
import { KorrinBeanEvent } from './KorrinBeanEvent';

export const korrinApp = (): TableApp =>
  new TableApp({
    game: 'korrin',
    events: KorrinBeanEvent,
  });
