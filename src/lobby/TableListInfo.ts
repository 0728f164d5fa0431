/** The rooms of every game. */
export class TableListInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    tableListInfo: TableListInfo;
  }
}
