import { Node, type Prefab } from '../../engine';
import { button, title } from '../../kit';
import { buyingCover } from '../../payments/buyingCover';
import { foldingChoice } from '../../payments/choice/FoldingChoice';
import { FlashFadaView } from '../../payments/offers/FlashFadaView';
import type { Product } from '../../payments/products';
import { channelLook } from '../../payments/shop/channelLook';
import { spinner } from '../../shell/loading/spinner';
import { timeLeft } from '../../shell/TimeLeft';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const ROW_Y = -144;
const prefab: Prefab = {
  create() {
    const time = timeLeft({ units: 'minutes', y: 122 });
    const goods = new Node({ name: 'goods', y: -12 });
    const price = title('', { name: 'price', x: -206, y: ROW_Y, size: 32, color: 0xd02636, maxWidth: 148 });
    const operators = foldingChoice<Product>({
      ...{ name: 'operators', x: -20, y: ROW_Y, width: 200 },
      look: ({ channel }) => channelLook(channel),
    });
    const miniLoading = spinner({ y: -12 });
    const buyButton = button({
      name: 'btn_buy',
      label: 'Beli',
      tone: 'amber',
      width: 200,
      x: 190,
      y: ROW_Y,
      click: () => view.buyOnClick(),
    });
    const view = new FlashFadaView({ time, goods, price, buyButton, operators, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Penawaran Terbatas',
      width: 640,
      height: 440,
      content: [time, goods, price, buyButton, operators, miniLoading, buyingCover({ y: -12 })],
    });
  },
};
export default prefab;
