import { WindowView } from '../../shell/windows/WindowView';

/** The tasks that bring exchange tickets, for players at a table. */
export class ExchangeTaskView extends WindowView {}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ExchangeTaskView: undefined;
  }
}
