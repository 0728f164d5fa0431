import { display, Node, type Prefab, Shape, Skeleton } from '../../engine';
import { COLOR, goldTitle, text } from '../../kit';
import { PrizeView } from '../../shell/prizes/PrizeView';
import prizeItem from './PrizeItem';

const prefab: Prefab = {
  create() {
    const cover = new Node({
      name: 'cover',
      components: [
        new Shape({
          kind: 'rect',
          width: display.width + 400,
          height: display.height + 400,
          fill: { color: COLOR.night, alpha: 0.8 },
        }),
      ],
    });
    const anim = new Skeleton('spine/PrizeAnim/PrizeAnim');
    const words = goldTitle('Selamat!', { y: 12, size: 50, outline: 0x570a28, outlineWidth: 8 });
    anim.attach('ribbon', words.node);
    const list = new Node({ name: 'prize_list', y: -4 });
    const view = new PrizeView({ prizeAnimNode: anim, prizeListNode: list, prizeItemPrefab: prizeItem, cover });
    return new Node({
      name: 'PrizeView',
      components: [view],
      children: [
        cover,
        new Node({ name: 'prize_anim', components: [anim] }),
        list,
        text('Ketuk untuk menutup', { y: -196, size: 21, color: COLOR.name, outline: COLOR.outline }),
      ],
    });
  },
};
export default prefab;
