import type { TableDescription } from '../../table/TableDescription';
import { vindleTableEvents } from './VindleBeanEvent';
import { type VindleLayout, VindleTableUIConfig } from './vindleLayout';

export interface VindleDescription extends TableDescription {
  layout: VindleLayout;
}

/** What the table of this game tells the base of all tables. */
export const vindleTable = (): VindleDescription => ({
  game: 'vindle',
  events: vindleTableEvents,
  layout: VindleTableUIConfig(),
});
