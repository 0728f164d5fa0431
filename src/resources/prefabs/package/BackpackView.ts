import type { Prefab } from '../../../engine';
import { COLOR, tabs, text } from '../../../kit';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { BackpackView } from '../../../table/gifts/BackpackView';
import { goodsGrid } from '../../../table/gifts/GoodsGrid';
import giftItem from '../GiftItem';

const PAPER = { y: -34, width: 818, height: 392 };
const GRID = { columns: 4, pitchX: 175, pitchY: 185, rowHeight: 185, firstX: -262 };

const prefab: Prefab = {
  create() {
    const kinds = tabs({
      labels: ['Hadiah', 'Alat'],
      x: -390,
      y: 160,
      width: 440,
      changed: (index) => view.onTopTabClick(index),
    });
    const grid = goodsGrid(giftItem, GRID, PAPER);
    const hint = text('Tekan hadiah untuk memakainya di meja', { y: -248, size: 19, color: COLOR.inkSoft }).node;
    const miniLoading = spinner({ y: PAPER.y });
    const view = new BackpackView({ tabs: kinds, grid, hint, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Tas',
      hasTabs: true,
      content: [grid, kinds, hint, miniLoading],
    });
  },
};
export default prefab;
