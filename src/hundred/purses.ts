interface Told {
  uid: number;
  seatChips?: number;
  userChips?: number;
}

/** Nobody lays his chips on a seat here: what snapshots call a seat's chips is all that a player owns. */
export const purses = ({ players = [] }: { players?: readonly Told[] }) =>
  players.map(({ uid, seatChips, userChips = seatChips }) => ({ uid, userChips }));
