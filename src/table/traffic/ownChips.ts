import { g } from '../../core/context';
import { nowOwns } from '../../core/user/holdings';
import type { Answer } from './TableCodec';

interface Told {
  uid?: number;
  userChips?: number;
  seatChips?: number;
}

interface TellingOptions {
  /** Whom a packet speaks of beside its players, under other names. */
  others?: (record: never) => readonly Told[];
  /** The chips on the seat don't count among the others. */
  isSeatApart?: boolean;
}

/** Notes what a table tells of the own player's chips. */
export function noteOwnChips(
  record: Told & { players?: readonly Told[] },
  { others = () => [], isSeatApart = false }: TellingOptions = {},
): void {
  const told = [record, ...(record.players ?? []), ...others(record as never)];
  const own = told.findLast(({ uid, userChips }) => uid === g.user.uid && userChips !== undefined);
  if (own) nowOwns({ chips: own.userChips! + (isSeatApart ? (own.seatChips ?? 0) : 0) });
}

/**
 * What a packet tells of the own player's chips holds from when it comes, however late the table shows it: whatever is
 * told next is newer.
 */
export const notingOwnChips = (answers: readonly Answer[], options?: TellingOptions): Answer[] =>
  answers.map((answer) => ({
    ...answer,
    complete(record, codec) {
      noteOwnChips(record, options);
      return answer.complete?.(record, codec) ?? record;
    },
  }));
