/** Tasks and their rewards. */
export class TaskInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    taskInfo: TaskInfo;
  }
}
