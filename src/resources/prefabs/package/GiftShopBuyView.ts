import type { Prefab } from '../../../engine';
import { button, title } from '../../../kit';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { GiftItem } from '../../../table/gifts/GiftItem';
import { GiftShopBuyView } from '../../../table/gifts/GiftShopBuyView';
import giftItem from '../GiftItem';

const RIGHT = 92;

const prefab: Prefab = {
  create() {
    const item = giftItem.create();
    item.setPosition(-150, -24);
    const giftNameLabel = title('', {
      name: 'giftNameLabel',
      x: RIGHT,
      y: 16,
      size: 29,
      wrapWidth: 290,
      lineHeight: 34,
    });
    const confirmBtn = button({
      name: 'confirmBtn',
      label: '',
      width: 220,
      x: RIGHT,
      y: -72,
      click: () => view.onConfirmClick(),
    });
    const miniLoading = spinner({ x: RIGHT, y: -72 });
    const view = new GiftShopBuyView({ item: item.component(GiftItem), giftNameLabel, confirmBtn, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Beli',
      width: 560,
      height: 320,
      head: 66,
      content: [item, giftNameLabel, confirmBtn, miniLoading],
    });
  },
};
export default prefab;
