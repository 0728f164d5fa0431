import { Node, type Prefab } from '../../../engine';
import { COLOR, text } from '../../../kit';
import { buyingCover } from '../../../payments/buyingCover';
import { FlashSaleView } from '../../../payments/offers/FlashSaleView';
import { spinner } from '../../../shell/loading/spinner';
import { timeLeft } from '../../../shell/TimeLeft';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const time = timeLeft({ units: 'days', x: 100, y: 160 });
    const goods = new Node({ name: 'goods', y: -58 });
    const miniLoading = spinner({ y: -58 });
    return windowPrefab({
      component: new FlashSaleView({ time, goods, miniLoading }),
      title: 'Promo Kilat',
      width: 860,
      height: 520,
      content: [
        text('Berakhir dalam', { x: -78, y: 160, size: 21, color: COLOR.inkSoft }),
        time,
        goods,
        miniLoading,
        buyingCover({ y: -58 }),
      ],
    });
  },
};
export default prefab;
