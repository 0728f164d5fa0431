import { Node, type Prefab } from '../../engine';
import { button, COLOR, helpButton, text, title } from '../../kit';
import { buyingCover } from '../../payments/buyingCover';
import { foldingChoice } from '../../payments/choice/FoldingChoice';
import type { Product } from '../../payments/products';
import { ChargeRebateView } from '../../payments/rebate/ChargeRebateView';
import { channelLook } from '../../payments/shop/channelLook';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const DAYS = 3;
/** From one day's card to the next. */
const PITCH = 145;

const prefab: Prefab = {
  create() {
    const goods = new Node({ name: 'goods', y: -20 });
    const days = Array.from({ length: DAYS }, (_, i) =>
      title(`Hari ${i + 1}`, { x: (i - 1) * PITCH, y: 86, size: 24, color: COLOR.tabOn }),
    );
    const channels = foldingChoice<Product>({
      ...{ name: 'sms_choose', x: -130, y: -164, width: 270 },
      look: ({ channel }) => channelLook(channel),
    });
    const buyButton = button({
      ...{ name: 'btn_buy', label: '', tone: 'amber', width: 230, x: 145, y: -164 },
      click: () => view.onBuyClick(),
    });
    const view = new ChargeRebateView({ goods, channels, buyButton });
    return windowPrefab({
      component: view,
      title: 'Bonus Top Up 3 Hari',
      width: 720,
      height: 524,
      content: [
        text('Beli sekali, dapat chip tiga hari berturut-turut', { y: 130, size: 22, color: COLOR.inkSoft }),
        ...days,
        goods,
        buyButton,
        channels,
        helpButton({ name: 'btn_help', x: 296, y: 130, click: () => view.onHelpInfoClick() }),
        buyingCover({ y: -20 }),
      ],
    });
  },
};
export default prefab;
