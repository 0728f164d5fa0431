/** The slot machine at the tables. */
export class SlotInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    slotInfo: SlotInfo;
  }
}
