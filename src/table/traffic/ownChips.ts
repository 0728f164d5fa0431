import { g } from '../../core/context';
import { nowOwns } from '../../core/user/holdings';

interface Told {
  uid?: number;
  userChips?: number;
  seatChips?: number | undefined;
}

/** How a game's packets tell of chips. */
export interface ChipsTold {
  /** Whom a packet speaks of beside its players, under other names. */
  others?: (record: never) => readonly Told[];
  /** The chips on the seat don't count among the others. */
  isSeatApart?: boolean;
}

/**
 * Notes what a table tells of the own player's chips. That holds from when it comes, however late the table shows it:
 * whatever is told next is newer.
 */
export function noteOwnChips(
  record: Told & { players?: readonly Told[] },
  { others = () => [], isSeatApart = false }: ChipsTold = {},
): void {
  const told = [record, ...(record.players ?? []), ...others(record as never)];
  const own = told.findLast(({ uid, userChips = Number.NaN }) => uid === g.user.uid && !Number.isNaN(userChips));
  if (!own) return;
  const { userChips = 0, seatChips = 0 } = own;
  // nobody has more on his seat than he owns: such a server doesn't count these
  nowOwns({ chips: userChips + (isSeatApart || userChips < seatChips ? seatChips : 0) });
}
