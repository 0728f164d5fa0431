/** Kinds of system messages to everybody at a table. */
export const TableMessage = { MAGIC: 1, GIFT: 2, FRIEND: 3, CHIPS: 4, SEAT_GIFT: 5, HOLIDAY_PROP: 9 } as const;

/** The dealer's seat and uid in them. */
export const DEALER = { seatId: 255, uid: 10000 } as const;
