import { g } from '../../../core/context';
import type { Prefab } from '../../../engine';
import { ExchangeShopHelpView } from '../../../payments/exchange/ExchangeShopHelpView';
import { numberedRules } from '../../../shell/lists/numberedRules';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const RULES = ['helpDesc1', 'helpDesc2', 'helpDesc3', 'helpDesc4'] as const;

const prefab: Prefab = {
  create() {
    const rules = RULES.map((rule) => g.lang.getContent(`exchangeShop.${rule}`));
    return windowPrefab({
      component: new ExchangeShopHelpView(),
      title: 'Bantuan',
      width: 640,
      height: 440,
      content: [numberedRules(rules, 560, { y: -29 })],
    });
  },
};
export default prefab;
