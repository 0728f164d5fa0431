/** What each seat has put in since chips were last collected into the pots. */
export class StageBets {
  private readonly bySeat = new Map<number, number>();

  add(seatId: number, chips: number): void {
    this.bySeat.set(seatId, this.of(seatId) + chips);
  }

  of(seatId: number): number {
    return this.bySeat.get(seatId) ?? 0;
  }

  /** What it costs this seat to stay in. */
  toCall(seatId: number): number {
    return Math.max(0, ...this.bySeat.values()) - this.of(seatId);
  }

  /** He is out: nobody has to match what he put in. */
  forget(seatId: number): void {
    this.bySeat.delete(seatId);
  }

  clear(): void {
    this.bySeat.clear();
  }
}
