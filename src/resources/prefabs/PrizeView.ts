import { Node, type Prefab, Skeleton } from '../../engine';
import { COLOR, goldTitle, text } from '../../kit';
import { Darkness } from '../../shell/Darkness';
import { PrizeView } from '../../shell/prizes/PrizeView';
import prizeItem from './PrizeItem';

const prefab: Prefab = {
  create() {
    const cover = new Node({ name: 'cover', components: [new Darkness(0.8)] });
    const anim = new Skeleton('spine/PrizeAnim/PrizeAnim');
    const look = { y: 12, size: 50, maxWidth: 310, outline: 0x570a28, outlineWidth: 8 };
    const title = goldTitle('Selamat!', look);
    anim.attach('ribbon', title.node);
    const list = new Node({ name: 'prize_list', y: -4 });
    const view = new PrizeView({ title, prizeAnimNode: anim, prizeListNode: list, prizeItemPrefab: prizeItem, cover });
    return new Node({
      name: 'PrizeView',
      components: [view],
      children: [
        cover,
        new Node({ name: 'prize_anim', components: [anim] }),
        list,
        text('Tekan untuk menutup', { y: -196, size: 21, color: COLOR.name, outline: COLOR.outline }),
      ],
    });
  },
};
export default prefab;
