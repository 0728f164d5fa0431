import { g } from '../../core/context';
import { nowOwns } from '../../core/user/holdings';

interface Told {
  uid?: number;
  userChips?: number;
  seatChips?: number;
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
  if (own) nowOwns({ chips: own.userChips! + (isSeatApart ? (own.seatChips ?? 0) : 0) });
}
