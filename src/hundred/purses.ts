interface Told {
  uid: number;
  seatChips?: number;
  userChips?: number;
}

/**
 * Nobody lays his chips on a seat here: what snapshots call a seat's chips is all that a player owns. Some servers take
 * the word as it stands, and tell 0 of who has no chair.
 */
export const purses = ({ players = [] }: { players?: readonly Told[] }) =>
  players.map(({ uid, seatChips, userChips }) => ({ uid, userChips: userChips || seatChips || Number.NaN }));
