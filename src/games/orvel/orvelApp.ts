import { TableApp } from '../../table/TableApp';
import { OrvelBeanEvent } from './OrvelBeanEvent';

export const orvelApp = (): TableApp =>
  new TableApp({
    game: 'orvel',
    events: OrvelBeanEvent,
  });
