import type { ActivityEntry } from '../../content/activities';
import type { Account } from '../../contract';
import type { Feature } from '../Feature';

/** An activity in which something is to be won, with its line in the center. */
export interface Activity extends Feature {
  entry: ActivityEntry;
  /** Events pause now and then; what has no pauses is always on. */
  isOn?(): boolean;
  /** A reward waits. */
  isDue(player: Account): boolean;
}
