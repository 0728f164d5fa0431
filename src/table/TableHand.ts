/** The hand that is played at a table. It alone knows who takes part in it and who is on turn. */
export interface TableHand {
  /** Somebody still plays it. */
  readonly isRunning: boolean;
  /** The own player takes part. */
  readonly isSelfPlaying: boolean;
  /** He has cards of this hand, also when he has folded them. */
  readonly isSelfDealtIn: boolean;
  /** -1 while nobody is on turn. */
  readonly curSpeakSeatId: number;
  /** The own player has something to decide or to see: nothing may lie over the table. */
  readonly needsView: boolean;
  /** The table is bare, and whoever is dealt in sits there. */
  begin(record: unknown): void;
  /** His chair is free from now on. */
  leave(uid: number): void;
  /** What is still being dealt lies there at once. */
  finishDeal(): void;
  /** Nothing of it is left. */
  reset(): void;
}
