import { linkPanel } from '../../activities/center/LinkPanel';
import { g } from '../../core/context';
import type { Prefab } from '../../engine';

const prefab: Prefab = {
  create: () => linkPanel('CustomExchangeAction', 'Tukar', () => g.ui.showWindow('ExchangeShopView')),
};
export default prefab;
