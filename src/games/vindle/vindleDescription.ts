import type { TableDescription, TableSnapshot } from '../../table/TableDescription';
import { type VindleSnapshot, vindleTableEvents } from './VindleBeanEvent';
import { type VindleLayout, VindleTableUIConfig } from './vindleLayout';

const USUAL_KICK_ODDS = 5;

/** What a player must own to stay at a table. */
export const leastChips = ({ blind, notEnoughKickOdds }: VindleSnapshot): number =>
  blind * (notEnoughKickOdds || USUAL_KICK_ODDS);

export interface VindleDescription extends TableDescription {
  layout: VindleLayout;
}

/** What the table of this game tells the base of all tables. */
export const vindleTable = (): VindleDescription => ({
  game: 'vindle',
  events: vindleTableEvents,
  layout: VindleTableUIConfig(),
  entryChips: (snapshot: TableSnapshot) => leastChips(snapshot as VindleSnapshot),
  roomEntry: 'forbiddenPlayChips',
  givesSeats: true,
});
