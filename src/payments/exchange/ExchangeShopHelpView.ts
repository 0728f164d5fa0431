import { WindowView } from '../../shell/windows/WindowView';

/** How the exchange shop works. */
export class ExchangeShopHelpView extends WindowView {}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ExchangeShopHelpView: undefined;
  }
}
