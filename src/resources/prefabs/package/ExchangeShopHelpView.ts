import { g } from '../../../core/context';
import type { Prefab } from '../../../engine';
import { text } from '../../../kit';
import { ExchangeShopHelpView } from '../../../payments/exchange/ExchangeShopHelpView';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const LINES = ['helpDesc1', 'helpDesc2', 'helpDesc3', 'helpDesc4'] as const;

const prefab: Prefab = {
  create: () =>
    windowPrefab({
      component: new ExchangeShopHelpView(),
      title: 'Bantuan',
      width: 640,
      height: 440,
      content: LINES.map((line, i) =>
        text(g.lang.getContent(`exchangeShop.${line}`), {
          ...{ name: line, x: -280, y: 90 - i * 78, size: 21, align: 'left', wrapWidth: 560, lineHeight: 27 },
        }),
      ),
    }),
};
export default prefab;
