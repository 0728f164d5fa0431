import { WindowView } from '../../shell/windows/WindowView';

/** How the rebate is paid. */
export class RebateHelpView extends WindowView {}

declare module '../../shell/windows/Windows' {
  interface Windows {
    RebateHelpView: undefined;
  }
}
