import { g } from '../../core/context';
import { Node, type Prefab } from '../../engine';
import { button, COLOR, text, title } from '../../kit';
import { buyingCover } from '../../payments/buyingCover';
import { BankruptFadaView } from '../../payments/offers/BankruptFadaView';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const goods = new Node({ name: 'goods', y: 12 });
    const price = title('', { name: 'price', x: -130, y: -122, size: 36, color: 0xd02636, maxWidth: 220 });
    const view = new BankruptFadaView({ goods, price });
    return windowPrefab({
      component: view,
      title: 'Main Lagi',
      width: 640,
      height: 440,
      content: [
        text(g.lang.getContent('bankrupt.fadaPalyAgain'), { y: 122, size: 22 }),
        goods,
        price,
        button({
          name: 'btn_buy',
          label: 'Beli',
          tone: 'amber',
          width: 220,
          x: 130,
          y: -122,
          click: () => view.buyOnClick(),
        }),
        text(g.lang.getContent('bankrupt.fadaOnlyHere'), { y: -178, size: 17, color: COLOR.inkSoft }),
        buyingCover(),
      ],
    });
  },
};
export default prefab;
