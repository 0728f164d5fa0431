import type { TableDescription, TableSnapshot } from '../../table/TableDescription';
import { OrvelBeanEvent, type OrvelSnapshot } from './OrvelBeanEvent';
import { OrvelTableUIConfig } from './orvelLayout';

/** What the table of this game tells the base of all tables. */
export const orvelTable = (): TableDescription => ({
  game: 'orvel',
  events: OrvelBeanEvent,
  layout: OrvelTableUIConfig,
  entry: { chips: (snapshot: TableSnapshot) => (snapshot as OrvelSnapshot).minBuyIn, inList: 'minBuyin' },
  questions: {
    return: 'table.returnToLobbyTip2',
    standUp: 'table.standUpTip2',
    switchTable: 'table.switchTableTip2',
  },
  settlesFirst: 'purse',
});
