import { Node, type Prefab } from '../../engine';
import { COLOR, picture, title } from '../../kit';
import { PrizeItem } from '../../shell/prizes/PrizeItem';

const prefab: Prefab = {
  create() {
    const itemBg = picture('icon/gift', { name: 'item_bg', y: 22, width: 140, height: 126 });
    const words = { y: -60, size: 27, color: COLOR.white, outline: 0x570a28, maxWidth: 140 };
    const quantity = title('', { name: 'quantity', ...words });
    const unit = title('', { name: 'unit', ...words });
    return new Node({
      name: 'PrizeItem',
      components: [new PrizeItem({ itemBg, quantity, unit })],
      children: [picture('prize/card', { name: 'card' }), itemBg, quantity, unit],
    });
  },
};
export default prefab;
