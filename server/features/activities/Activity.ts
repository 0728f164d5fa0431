import type { ActivityEntry } from '../../content/activities';
import type { Account } from '../../contract';
import type { Routes } from '../../web/route';

/** An activity in which something is to be won: its line in the center and its own paths. */
export interface Activity {
  entry: ActivityEntry;
  routes: Routes;
  /** A reward waits. */
  isDue(player: Account): boolean;
}
