import type { AssetGroupName } from '../../core/files/LoaderManager';
import type { GameKey } from '../../core/games';
import type { TextKey } from '../../core/lang/textKeys';
import type { EnterRecord } from '../../core/records';
import type { TableEventNames } from '../traffic/tableTraffic';

/** What the road needs to know of a game beside the game's own row. */
export interface RoadDescription {
  game: GameKey;
  /** The game's own table of event names. */
  events: TableEventNames;
  /** Brought in before the scene opens. */
  assets?: AssetGroupName;
  /** The kind of table to name in the login. */
  tableType?(wish: EnterRecord): number | undefined;
  /** What he hears who is too rich for a room. */
  tooManyChips?: TextKey;
  /** Who is too poor for a room hears how many chips it takes. */
  tellsLeastChips?: boolean;
  /** Who is refused a fresh picture of his table goes on with the old one: the next round sets everything right. */
  goesOnUntold?: boolean;
  /** What only this game says to a player whom it sends away. False when it has nothing of its own to say. */
  explainLogout?(reason: number): boolean;
}
