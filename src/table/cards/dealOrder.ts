/** Tiles are dealt round the table, beginning with the banker when he takes part. */
export function dealOrder(seatIds: readonly number[], bankerSeatId: number): number[] {
  const seats = [...seatIds].sort((a, b) => a - b);
  const first = Math.max(0, seats.indexOf(bankerSeatId));
  return [...seats.slice(first), ...seats.slice(0, first)];
}
