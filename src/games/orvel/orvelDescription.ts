import type { TableDescription } from '../../table/TableDescription';
import { OrvelBeanEvent } from './OrvelBeanEvent';
import { OrvelTableUIConfig } from './orvelLayout';

/** What the table of this game tells the base of all tables. */
export const orvelTable = (): TableDescription => ({
  game: 'orvel',
  events: OrvelBeanEvent,
  layout: OrvelTableUIConfig,
  entryInList: 'minBuyin',
  questions: {
    return: 'table.returnToLobbyTip2',
    standUp: 'table.standUpTip2',
    switchTable: 'table.switchTableTip2',
  },
  settlesFirst: 'purse',
});
