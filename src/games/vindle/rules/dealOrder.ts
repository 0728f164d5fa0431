/** Cards go from one end of the row of seats to the other; the banker's place in the row decides from which. */
export function dealOrder(seatIds: readonly number[], bankerSeatId: number): number[] {
  const falling = [...seatIds].sort((a, b) => b - a);
  const banker = falling.indexOf(bankerSeatId);
  const seatsBefore = banker < 0 ? falling.length : banker;
  return seatsBefore % 2 === 0 ? falling : falling.reverse();
}
