import { Node, type Prefab } from '../../engine';
import { button, COLOR, frame, title } from '../../kit';
import { foldingChoice } from '../../payments/choice/FoldingChoice';
import { FlashFadaView } from '../../payments/offers/FlashFadaView';
import type { Product } from '../../payments/products';
import { channelLook } from '../../payments/shop/channelLook';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const ROW_Y = -150;
const DIGITS = [-84, -36, 36, 84];

function clock() {
  const digits = DIGITS.map((x) => title('0', { name: 'digit', x, y: 1, size: 38, color: COLOR.pill }));
  const children = [
    ...DIGITS.map((x) => frame('pill', 44, 50, { x })),
    title(':', { size: 38, color: COLOR.tabOn }),
    ...digits,
  ];
  return { digits, node: new Node({ name: 'clock', y: 112, children }) };
}

const prefab: Prefab = {
  create() {
    const { digits, node: clockNode } = clock();
    const goods = new Node({ name: 'goods', y: -12 });
    const price = title('', { name: 'price', x: -200, y: ROW_Y, size: 36, color: 0xd02636 });
    const operators = foldingChoice<Product>({
      ...{ name: 'operators', x: -20, y: ROW_Y, width: 200, opensUp: true },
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
    const view = new FlashFadaView({ digits, goods, price, buyButton, operators, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Penawaran Terbatas',
      width: 640,
      height: 440,
      content: [clockNode, goods, price, buyButton, operators, miniLoading],
    });
  },
};
export default prefab;
