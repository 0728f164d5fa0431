import { WindowView } from '../../shell/windows/WindowView';

/** How the exchange shop works. */
export class ExchangeShopHelpView extends WindowView {}
