import { g } from '../../core/context';
import type { TableDescription, TableSnapshot } from '../../table/TableDescription';
import { type VindleSnapshot, vindleTableEvents } from './VindleBeanEvent';
import { type VindleLayout, VindleTableUIConfig } from './vindleLayout';

const USUAL_KICK_ODDS = 5;

/** What a player must own to stay at a table. */
export const leastChips = ({ blind, notEnoughKickOdds }: VindleSnapshot): number =>
  blind * (notEnoughKickOdds || USUAL_KICK_ODDS);

/** What the table of this game tells the base of all tables. */
export const vindleTable = (): TableDescription & { layout: VindleLayout } => ({
  game: 'vindle',
  events: vindleTableEvents,
  layout: VindleTableUIConfig(),
  entryChips: (snapshot: TableSnapshot) => leastChips(snapshot as VindleSnapshot),
  roomEntry: 'forbiddenPlayChips',
  givesSeats: true,
  playNow: () => g.vindleTableInfo.playNow(),
});
